import { DOORS, type Door, type Facts } from '#/domain/content/doors';
import type { Id } from '#/domain/listing/listingRecord';
import { listingLink, stepForm } from '#/domain/posting/entry';
import { isOwnSite } from '#/services/address';
import { flags } from '#/services/flags';
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import { getMicrositeUrl } from './microsite';
import { ACTIVE, ALL, moduleTypes, savedModuleTypes } from './modules';
import { type LinkRecord, textOf, told } from './record';
import { type LinkedSearch, searchOfLink } from './search';

/** Who follows a link, and what decides besides where it leads. */
export type Follower = Facts & { isSignedIn?: boolean; token?: string };

/** What must be read before the pages open. */
export type Needed =
  /** The person's unfinished listing, if there is one. */
  | { kind: 'listing' }
  /** The requirement or the unfinished form of a reminder, whose answer signs a guest in. */
  | { kind: 'requirement' | 'form'; id: Id; source?: string };

export type Opening = {
  /** Each lies over the one before. */
  pages: readonly Door[];
  needs?: Needed;
  /** Opens when what is needed is gone. */
  orElse?: Door;
  search?: LinkedSearch;
  /** The city whose auctions are listed; an empty record is the whole country. */
  auctionCity?: { cityId?: Id };
  /** The page of the listing goes on to similar ones. */
  isSimilar?: boolean;
  /** The listing is no longer on the market. */
  isGone?: boolean;
};

type Given = {
  link: LinkRecord;
  parameters: Record<string, unknown>;
  /** The link's own address. */
  address: string;
  person: Follower;
};
type Row = (given: Given) => Opening | undefined;

const page = (...pages: Door[]): Opening => ({ pages });
/** For people who are signed in; the sign-in is told which campaign's requirement led there. */
const ownPage = (door: Door, myReqData?: { source?: string }) =>
  page({ ...door, guest: myReqData ? { myReqData } : {} });

const search: Row = ({ link }) => {
  const asked = searchOfLink(link);
  if (!asked) return undefined;
  const { copy, country } = asked;
  if (copy === 'projects') return { ...page({ route: routes.PROJECT_PAGE_ROUTE }), search: asked };
  if (copy === 'results') {
    // The tab may still be told what led to it before.
    const params = { toSRPFromDeeplink: true, fromDeals: undefined, matchmakerSuccess: undefined };
    return { ...page({ route: routes.SRP_PAGE_ROUTE, params }), search: asked };
  }
  const params = { currentCountryInfo: country };
  return { ...page({ route: routes.INTERNATIONAL_PROPERTIES_LIST_ROUTE, params }), search: asked };
};

const auction: Row = ({ link: { identifier, type }, parameters }) => {
  const tabType = textOf(parameters.tabType);
  const list = { route: routes.AUCTION_LIST_PAGE_ROUTE };
  if (tabType)
    return { ...page({ ...list, params: { tabType } }), auctionCity: { cityId: told(parameters.cityid) } };
  if (!/^\d+$/.test(textOf(identifier) ?? '')) return { ...page(list), auctionCity: {} };
  const params = { params: { auctionId: Number(identifier), deeplink: true } };
  const isGroup = type === moduleTypes.auctionGroup;
  return {
    ...page({ route: isGroup ? routes.GROUP_AUCTION_PAGE_ROUTE : routes.AUCTION_DETAILS_PAGE_ROUTE, params }),
    auctionCity: {},
  };
};

const property: Row = ({ link: { identifier, type, isProperty }, parameters }) => {
  const id = told(identifier);
  if (!isProperty || !id) return { pages: [], isGone: true };
  const params = { id, propertyFor: type, isCompound: false, isPdp: true };
  return {
    ...page({ route: routes.PROPERTY_DETAIL_PAGE_ROUTE, params: { params } }),
    isSimilar: parameters.isSimilar === true,
  };
};

const project: Row = ({ link, parameters }) => {
  const [id, compoundId] = [told(link.identifier), told(parameters.projectId)];
  if (!id) return undefined;
  return page(compoundId ? DOORS.unit({ id, compoundId }) : DOORS.project({ id, isCompound: true }));
};

const masterPlan: Row = ({ link: { isMasterplan }, parameters }) => {
  const [id, plotId] = [told(parameters.masterplanId), told(parameters.plotId)];
  if (!id || !isMasterplan) return page({ route: routes.MUHAKATAT_PAGE_ROUTE });
  const plan = DOORS.plan({ id });
  return plotId
    ? page(plan, DOORS.plot({ id: plotId, compoundId: id, isFromPlotDeeplink: true }))
    : page(plan);
};

const myListings: Row = ({ parameters }) => {
  const type = flags.SMS_CHANGES && textOf(parameters.type);
  const isModuleActive = type === ACTIVE ? ACTIVE : ALL;
  return ownPage({
    route: routes.POST_PROPERTY_MY_LIST_PAGE_ROUTE,
    params: type ? { isModuleActive } : {},
  });
};

/** A guest signs in there first, and the link is carried out afterwards. */
const postProperty: Row = ({ link, parameters, person }) => {
  if (!person.isSignedIn) return page({ route: routes.POST_PROPERTY_ONBOARDING_PAGE_ROUTE });
  const draft = told(parameters.id) && listingLink(link.module, parameters);
  return draft ? page(draft) : { ...page(stepForm()), needs: { kind: 'listing' } };
};

const ownRequirements = (source?: string): Door => ({
  route: routes.MY_REQUIREMENTS_PAGE_ROUTE,
  params: { linkSource: source },
});
const requirements = (source?: string) => ownPage(ownRequirements(source));

const WHATSAPP = 'whatsapp_communication';
const ABANDONED = ['wa_abandoned_first_retargeting', 'wa_abandoned_second_retargeting'];

const myRequirement: Row = ({ parameters }) => {
  const [id, source] = [told(parameters.id), textOf(parameters.source)];
  if (!id) return requirements(source);
  const params = { data: { requirementId: id }, source };
  const details = ownPage({ route: routes.MY_REQUIREMENT_PAGE_DETAILS, params }, { source });
  return source === WHATSAPP ? { ...details, needs: { kind: 'requirement', id, source } } : details;
};

/** The landing page signs its guest in by itself when the link names the requirement as `id`. */
const landingPage: Row = ({ parameters }) => {
  const [id, source] = [told(parameters.id), textOf(parameters.source)];
  const requirementId = id ?? told(parameters.req_id);
  if (!requirementId) return requirements(source);
  const landing: Door = {
    route: routes.REQUIREMENT_LANDING_SCREEN,
    params: { data: { requirementId, source } },
  };
  return id ? page(landing) : ownPage(landing, { source });
};

const successPage: Row = ({ parameters }) => {
  const [id, source] = [told(parameters.id), textOf(parameters.source)];
  if (!id) return requirements(source);
  const params = { matchmakerReqId: id, previousScreen: consts.DIRECT, source, isdeeplink: true };
  return {
    ...ownPage({ route: routes.MATCHMAKER_SUCCESS_REVAMP, params }, { source }),
    needs: { kind: 'requirement', id, source },
  };
};

const ADDRESS_SHOWN = 99;

const postRequirement: Row = ({ parameters, address, person }) => {
  const [id, source] = [told(parameters.id), textOf(parameters.source)];
  const form = (more?: object): Door => ({
    route: routes.POST_SHARE_REQUIREMENT,
    params: {
      isHomePage: true,
      entryPoint: consts.PROFILE_PAGE,
      screenType: consts.PROFILE_PAGE,
      source: address.includes(consts.UTM_SOURCE) ? consts.CAMPAIGN : (source ?? consts.DIRECT),
      deeplink_url: address.slice(0, ADDRESS_SHOWN),
      ...more,
    },
  });
  if (!source || !ABANDONED.includes(source)) return page(form());
  const expired = form({ isLinkExpired: true });
  if (!id) return page(expired);
  return {
    ...page(form({ draftId: String(id), previousScreen: consts.HOME })),
    needs: { kind: 'form', id, source },
    // It is gone once it has been posted: the person looks after their requirement then, and needs no second one.
    orElse: person.requirements ? ownRequirements(source) : expired,
  };
};

const login: Row = ({ parameters }) =>
  page(
    DOORS.signIn({
      openWhatsApp: false,
      openCallDailer: true,
      contactNum: textOf(parameters.phoneNumber),
      login_initiation_screen: routes.HOME_PAGE_ROUTE,
    }),
  );

const form: Row = ({ link }) => {
  const opened = listingLink(link.module);
  return opened && page(opened);
};

/** What each kind of link opens. */
const LINKS: Record<string, Row> = {
  [moduleTypes.search]: search,
  [moduleTypes.auction]: auction,
  [moduleTypes.property]: property,
  [moduleTypes.project]: project,
  [moduleTypes.saved]: ({ parameters }) =>
    ownPage(DOORS.saved({ params: { tabIndex: parameters.type === savedModuleTypes.properties ? 0 : 1 } })),
  [moduleTypes.dashboard]: () => ownPage(DOORS.dashboard({})),
  [moduleTypes.eProfile]: () => ownPage(DOORS.dashboard({})),
  [moduleTypes.profile]: () => ownPage(DOORS.account({})),
  [moduleTypes.subUsers]: () => ownPage({ route: routes.SUB_USER_ACTIVITY_PAGE_ROUTE, params: {} }),
  [moduleTypes.myproperty]: myListings,
  [moduleTypes.postProperty]: postProperty,
  [moduleTypes.addProperty]: postProperty,
  [moduleTypes.addAuction]: form,
  [moduleTypes.addMasterPlan]: form,
  [moduleTypes.addProject]: form,
  [moduleTypes.masterPlan]: masterPlan,
  [moduleTypes.myRequirement]: myRequirement,
  [moduleTypes.postRequirement]: postRequirement,
  [moduleTypes.mmLandingPage]: landingPage,
  [moduleTypes.mmsuccesspage]: successPage,
  // Anybody can send a link: another site would look like a part of the app.
  [moduleTypes.mmMicrosite]: ({ address, person }) =>
    isOwnSite(address)
      ? page({
          route: routes.MM_MICROSITE_ROUTE,
          params: { microSiteUrl: getMicrositeUrl(address, person.token) },
        })
      : undefined,
  [moduleTypes.login]: login,
  [moduleTypes.deals]: () => page({ route: routes.DEALS_PAGE_ROUTE }),
  [moduleTypes.zozo]: () => page({ route: routes.WEBVIEW_ZOZO_PAGE }),
  [moduleTypes.zavivo]: () => page({ route: routes.WEBVIEW_ZAVIVO_PAGE }),
};

/** What a link opens for a person; nothing when it names nothing that the app has. */
export function openingOf(link: LinkRecord | undefined, address: string, person: Follower) {
  const { module = '', parameters } = link ?? {};
  if (!link || !Object.hasOwn(LINKS, module)) return undefined;
  return LINKS[module]?.({ link, parameters: parameters ?? {}, address, person });
}

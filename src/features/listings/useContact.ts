import { useStore } from 'react-redux';
import { SnackBar } from '#/components/notices/SnackBar';
import { hasLicencePage } from '#/domain/listing/licence';
import { type ListingView, listingEvent, shareLink } from '#/domain/listing/listing';
import { locationData } from '#/domain/places/places';
import { selectSearchFacts } from '#/features/banners/searchFacts';
import {
  saveContactedProperty,
  saveSeenContactedToServer,
  saveVisitedPropertyToServer,
} from '#/features/saved/state/actions';
import { selectSession } from '#/features/session/selectors';
import { setSellerDetailsData } from '#/features/session/state/appConfig';
import { trackEventName } from '#/services/analytics';
import { remote } from '#/services/flags';
import { platformName } from '#/services/headers';
import { customLogger } from '#/services/log';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { handleContactClick, phoneOf } from '#/services/phone';
import { strings } from '#/services/texts';
import type { AppState } from '#/state/actions';
import type { AppStore } from '#/state/store';
import type { CardOrigin } from './place';

const WAYS = {
  call: {
    type: consts.CALL,
    login: consts.CALL,
    number: 'phone',
    click: events.CALL_US_EVENT,
    gone: events.CALL_REDIRECT,
  },
  whatsApp: {
    type: consts.WHATSAPP,
    login: consts.Leads,
    number: 'whatsApp',
    click: events.WHATSAPP_CLICK_EVENT,
    gone: events.WHATSAPP_REDIRECT,
  },
} as const;
export type Way = keyof typeof WAYS;

/** Notes what is sent for a contact, while the remote configuration asks for it. */
function note(label: string, record: object) {
  if (remote.getAppConfigRemoteValue().tempShowAlertCTAHOC) customLogger(label, JSON.stringify(record));
}

/** What every lead tells, whomever it is about. */
export const leadOf = (entityId: unknown, entityType: string, sourcePg: string, ctaType: string) => ({
  entityId,
  entityType,
  sourcePg,
  ctaType,
  sourceDevice: platformName(),
  sourceModule: 'nearby',
});

/** What the sign-in takes along when a guest wants to reach somebody, and hands back afterwards. */
export const signInFor = (way: Way) =>
  ({
    openWhatsApp: way === 'whatsApp',
    openCallDailer: way === 'call',
    navigateTo: routes.SIGNIN_SIGNUP_ROUTE,
    screen: routes.LOGIN_PAGE_ROUTE,
  }) as const;

const sourceOf = ({ source, screen }: CardOrigin) => source ?? screen;

/** The contact as the chat, the dialler and the sign-in read it. */
function contactRecord(view: ListingView, place: CardOrigin, way: Way) {
  const { id, kind, contact, record, lead } = view;
  const { name, fullName, phoneNumberCountryCode } = contact;
  const source = sourceOf(place);
  return {
    ...signInFor(way),
    contactNum: contact[WAYS[way].number],
    phoneNumberCountryCode,
    url: shareLink(view),
    ownerName: Object.keys(record.leadContactInfo ?? {}).length
      ? undefined
      : kind === 'plan'
        ? fullName
        : name,
    leadContactInfo: record.leadContactInfo,
    entityId: id,
    entityType: lead,
    sourcePg: source,
    contactType: 'Buyer',
    lead_type: WAYS[way].type,
    login_type: WAYS[way].login,
    login_initiation_screen: source,
    [params.SCREEN_TYPE]: source,
    [params.PREVIOUS_SCREEN]: place.previous,
    redirected_from: place.from,
    [params.AD_LIC_QR_EXIST]: hasLicencePage(record),
  };
}

/** The advertiser who is called, for a sign-in by link that ends after the call. */
const sellerOf = (view: ListingView, { screen }: CardOrigin, state: AppState) => ({
  id: view.id,
  propIdentityTypeId: view.record.propIdentityTypeId,
  source: selectSearchFacts(state).isProjectsOnly ? consts.PROJECT_SRP : consts.PROPERTY_SRP,
  screen,
  detailsData: view.record,
  sellerDetails: { ...view.contact },
  redirectUrl: shareLink(view),
});

const PARENTS: { [K in ListingView['kind']]?: number } = {
  unit: consts.PROPERTY_COMPOUND_TYPE_ID,
  plot: consts.PROPERTY_MUHAKATAT_TYPE_ID,
};

/** What counts as contacted: for a unit or plot the project or plan that it belongs to. */
const markOf = ({ id, kind, parent, info, record }: ListingView) => ({
  propertyId: parent || id,
  propIdentityTypeId: (parent && PARENTS[kind]) || record.propIdentityTypeId || consts.PROPERTY_TYPE_ID,
  propertyFor: info.propertyFor,
  unitId: parent ? id : undefined,
});

function contactEvent(
  view: ListingView,
  place: CardOrigin,
  way: Way,
  index: number | undefined,
  state: AppState,
) {
  const { district, districtId } = locationData(selectSearchFacts(state).places);
  const { screen } = place;
  return {
    ...listingEvent(view),
    [params.SCREEN_TYPE]: screen,
    [params.AD_LIC_QR_EXIST]: hasLicencePage(view.record),
    searched_district_id: String(districtId),
    searched_district_name: String(district),
    ...(index !== undefined && { [params.CARD_POSITION]: index + 1 }),
    [params.LEAD_TYPE]: WAYS[way].type,
    [params.LOGIN_TYPE]: WAYS[way].login,
    ...(way === 'call' &&
      (screen === consts.SEEN || screen === consts.CONTACTED) && { [params.CONTACT_STATUS]: screen }),
  };
}

/** A second tap within this time is the same one. */
const PAUSE = 1000;
let last = { key: '', time: 0 };

/** Whether a tap counts: somebody who taps twice wants one call, and the advertiser one lead. */
export function isNewTap(...about: unknown[]) {
  const key = about.join();
  const isSame = key === last.key && Date.now() - last.time < PAUSE;
  if (!isSame) last = { key, time: Date.now() };
  return !isSame;
}

/**
 * Marks a listing as contacted: on the device, and for a signed-in user on the server. The plots map's request carries
 * the purpose as `_propertyFor`.
 */
export function markContacted(
  { dispatch, getState }: AppStore,
  view: ListingView,
  purposeKey: 'propertyFor' | '_propertyFor' = 'propertyFor',
) {
  if (!view.id) return;
  const { isLoginDone, userId } = selectSession(getState());
  const mark = markOf(view);
  const { propertyId: id, propIdentityTypeId: propIdentityType, propertyFor } = mark;
  if (isLoginDone) {
    const type = consts.SAVE_TYPE_PROPERTY_CONTACTED;
    const requestParam = { entityIds: [{ id, propIdentityType }], type, userId, [purposeKey]: propertyFor };
    note('save contacted seen server---', requestParam);
    dispatch(saveSeenContactedToServer({ requestParam }));
  }
  note('save contacted seen local---', mark);
  dispatch(saveContactedProperty(mark));
}

/** Whether the advertiser has the number for this way; tells the user when not. */
export function checkNumber(view: ListingView, way: Way) {
  if (phoneOf(view.contact[WAYS[way].number])) return true;
  SnackBar(strings('app.error'), 4, strings('propertyInfo.noNumber'), true);
  return false;
}

type ContactOptions = {
  /** Sends the analytics events in place of the usual ones. */
  track?: (isSignedIn: boolean) => void;
  /** Runs when the dialler opens: for a guest, after the sign-in. */
  afterCall?: () => void;
};

/**
 * The two ways to the advertiser of a listing. A guest signs in first and comes back to the call or chat; the sign-in
 * records their lead.
 */
export function useContact(
  view: ListingView,
  place: CardOrigin,
  index?: number,
  { track, afterCall }: ContactOptions = {},
) {
  const store = useStore() as AppStore;
  const navigation = useAppNavigation();
  const reach = (way: Way, afterwards?: () => void) => {
    if (!isNewTap(way, view.id) || !checkNumber(view, way)) return;
    const { dispatch } = store;
    const state = store.getState();
    const { isLoginDone = false } = selectSession(state);
    const { type, click, gone } = WAYS[way];
    if (way === 'call') dispatch(setSellerDetailsData(sellerOf(view, place, state)));
    if (isLoginDone) {
      const leadData = { ...leadOf(view.id, view.lead, sourceOf(place), type), contactType: 'Buyer' };
      note('lead generation--', leadData);
      dispatch(saveVisitedPropertyToServer({ leadData }));
    }
    // A guest may turn back at the sign-in, and has contacted nobody then.
    const then = () => {
      markContacted(store, view);
      afterwards?.();
    };
    const contact = { ...contactRecord(view, place, way), then };
    handleContactClick(isLoginDone, contact, navigation);
    if (track) track(isLoginDone);
    else {
      const event = contactEvent(view, place, way, index, state);
      trackEventName(click, event);
      if (isLoginDone) trackEventName(gone, event);
    }
    if (isLoginDone) then();
  };
  return { call: () => reach('call', afterCall), whatsApp: () => reach('whatsApp') };
}

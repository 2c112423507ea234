import { isRTL } from '#/platform/direction';
import {
  address,
  getBaseSharePropertyURLBasedOnEnv,
  getDeeplinkUrl,
  getMasterPlanBaseURL,
} from '#/services/address';
import { flags } from '#/services/flags';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import type { EventParams } from '#/services/names/params';
import { routes } from '#/services/names/routes';
import { strings } from '#/services/texts';
import { auctionLink } from '../auction/messages';
import type { Id, ListingInfo, ListingRecord } from './listingRecord';
import { getImages, getImageUrl } from './media';
import { extractRentalValues, pricesOf } from './prices';
import { getTextForSoldRent, standingOf } from './statuses';

const TYPES = {
  property: { id: consts.PROPERTY_TYPE_ID, word: consts.PROPERTY },
  project: { id: consts.PROPERTY_COMPOUND_TYPE_ID, word: consts.PROJECT },
  plan: { id: consts.PROPERTY_MUHAKATAT_TYPE_ID, word: consts.MUHAKATAT },
} as const;
const kindOf = (type?: Id | null) =>
  (Object.keys(TYPES) as (keyof typeof TYPES)[]).find(kind => same(TYPES[kind].id, type));

/** The word for what a listing is, by its identity type. */
function getPropertyMainTypeFromId(type?: Id | null) {
  const kind = kindOf(type);
  return kind ? TYPES[kind].word : null;
}

/** The page that shows each kind, and how the back end calls it in leads. */
const KINDS = {
  property: { page: routes.PROPERTY_DETAIL_PAGE_ROUTE, lead: consts.PROPERTY },
  project: { page: routes.COMPOUND_DETAIL_PAGE_ROUTE, lead: consts.PROJECT },
  unit: { page: routes.UNIT_DETAIL_PAGE_ROUTE, lead: consts.PROJECT },
  plan: { page: routes.MUHAKATAT_DETAIL_PAGE, lead: events.MASTERPLAN },
  plot: { page: routes.PLOT_DETAIL_PAGE, lead: events.MASTERPLAN },
  auction: { page: routes.AUCTION_DETAILS_PAGE_ROUTE, lead: consts.AUCTION },
} as const;
type Kind = keyof typeof KINDS;

/** The tag that a package earns: featured plus, featured, or none. */
const checkIfCompoundPremiumOrFeatured = (subsPkg = '') =>
  [consts.PREMIUM_TAG, consts.FEATURED_TAG].find(tag => subsPkg.includes(tag));

/** The tags of cards. */
export const TAGS = {
  FEATURED_PLUS: 'FEATURED_PLUS',
  FEATURED: 'FEATURED',
  PROJECT: 'PROJECT',
  SOLD: 'SOLD',
  DISTANCE: 'DISTANCE',
  VERIFIED: 'VERIFIED',
  TYPE: 'TYPE',
  ROI: 'ROI',
  MASTERPLAN: events.MASTERPLAN,
} as const;
export type Label = { type: (typeof TAGS)[keyof typeof TAGS]; title: string };

/** What is written over the picture. Of a listing that is sold or rented nothing else matters. */
function labelsOf(kind: Kind, record: ListingRecord, info: ListingInfo, isSold: boolean): Label[] {
  const { labels: names = [], distance, isVerified, packageData } = record;
  if (isSold) return [{ type: TAGS.SOLD, title: getTextForSoldRent(info.propertyFor) }];
  const tier = checkIfCompoundPremiumOrFeatured(packageData?.subsPkg);
  const plan = info.propertyFor === consts.PROPERTY_RENT ? names[0] : (names[1] ?? names[0]);
  const labels: [unknown, Label['type'], string | undefined][] = [
    [tier === consts.PREMIUM_TAG, TAGS.FEATURED_PLUS, strings('detailCarousal.featuredPlus')],
    [tier === consts.FEATURED_TAG, TAGS.FEATURED, strings('detailCarousal.featured')],
    [kind === 'project', TAGS.PROJECT, strings('detailCarousal.compound')],
    [kind === 'plan', TAGS.MASTERPLAN, plan?.name],
    [isVerified, TAGS.VERIFIED, strings('detailCarousal._verified')],
    [Number(distance), TAGS.DISTANCE, `${distance} ${strings('propertyDetail.km')}`],
  ];
  return labels.flatMap(([holds, type, title]) => (holds && title ? { type, title } : []));
}

/**
 * A unit of a project, a plot of a plan or the home of an auction: its record looks like a property's, so the page
 * says it. `parent` is the project, plan or auction.
 */
export type Part = { kind: 'unit' | 'plot' | 'auction'; parent: Id };

/** A listing of any kind as cards, pages, links and events read it. */
export function listingView(record: ListingRecord, part?: Part) {
  const kind: Kind =
    part?.kind ?? kindOf(record.propIdentityTypeId) ?? (record.propertyInfo ? 'property' : 'project');
  const isWhole = kind === 'project' || kind === 'plan';
  const info = (isWhole ? record.projectInfo : record.propertyInfo) ?? {};
  // The tags of a project or plan speak of its units or plots.
  const standing = standingOf(isWhole ? { statusTypeId: info.statusTypeId } : info);
  const sold = standing === 'sold';
  return {
    record,
    id: record.id,
    kind,
    parent: part?.parent,
    ...KINDS[kind],
    info,
    contact: (isWhole ? record.contactDetails : record.propertyOwner) ?? {},
    tier: checkIfCompoundPremiumOrFeatured(record.packageData?.subsPkg),
    labels: labelsOf(kind, record, info, sold),
    photos: getImages(record.propertyFiles?.images),
    facts: record.attributes ?? [],
    // What an auctioned home costs, its bidders decide.
    prices: kind === 'auction' ? [] : pricesOf(record, info, isWhole),
    standing,
    sold,
    /** Its files rest with those of projects. */
    isWhole,
  };
}
export type ListingView = ReturnType<typeof listingView>;

/** Where a picture of the listing is found in the width that it is shown at; some come with an address of their own. */
export const pictureOf = ({ id, isWhole }: ListingView, picture: string, width?: number) =>
  /^https?:/.test(picture) ? picture : getImageUrl(id, picture, width, isWhole);

/** A fact of the listing as text, "" when it is not told. */
export const factOf = ({ facts }: ListingView, key: string) =>
  String(facts.find(fact => fact.key === key)?.value ?? '');

/** The listing's page on the web site. */
function pageLink({ kind, parent, info: { propertyFor, slug = '' } }: ListingView) {
  const isAlone = kind === 'property' || kind === 'plot';
  const steps = [
    isRTL() ? consts.AR : consts.EN,
    isAlone ? consts.PROPERTY : consts.PROJECT,
    // Projects are for sale, also where the record doesn't say so.
    propertyFor || consts.PROPERTY_BUY,
    ...(kind === 'unit' && parent ? [parent] : []),
    slug,
  ];
  return getBaseSharePropertyURLBasedOnEnv() + steps.map(step => `/${encodeURIComponent(step)}`).join('');
}

/** What is shared of a listing: its page, or for plans and plots a link that opens the app. */
export function shareLink(view: ListingView) {
  const { id, kind, parent } = view;
  if (kind === 'auction') return auctionLink({ id: parent });
  if (kind === 'plan') {
    const [site, path] = flags.IS_MASTERPLAN_DEEPLINK_OPEN_APP
      ? [getDeeplinkUrl(), '/masterplan']
      : [getMasterPlanBaseURL(), `/${isRTL() ? consts.AR : consts.EN}`];
    return address(site, path, { masterplanId: id });
  }
  if (kind === 'plot') return address(getDeeplinkUrl(), '/masterplan', { masterplanId: parent, plotId: id });
  return pageLink(view);
}

/** Who manages a listing, as events say it. */
export const getManagedById = (managedById?: Id | null) =>
  same(managedById, consts.SELVAR_MANAGED_PROPERTY)
    ? consts.SELVAR
    : same(managedById, consts.BROKER_MANAGED_PROPERTY)
      ? 'Advertiser'
      : null;

/** What every event about a listing tells of it, laid over the event's own fields. */
export function listingEvent(view: ListingView, own: EventParams = {}): EventParams {
  const { record, info, kind, photos, tier } = view;
  const [photo] = photos;
  const mainType = getPropertyMainTypeFromId(record.propIdentityTypeId);
  const isHere = same(record.propertyRegionId || consts.KSA_REGION, consts.KSA_REGION);
  return {
    ...own,
    ...(kind !== 'unit' && { property_Id: view.id || null }),
    property_category: isHere ? consts.KSA : consts.INTERNATIONAL,
    Managed_by: getManagedById(record.managedById),
    service: info.propertyFor ?? null,
    city_id: info.cityId || record.cityId || null,
    property_type: info.propertySubType ?? mainType,
    city: info.city ?? null,
    district: record.district || info.district || null,
    district_id: record.districtId || info.districId || info.districtId || null,
    selected_country: info.country ?? consts.SAUDI_ARABIA,
    selected_city: info.city,
    selected_zone: info.zone ?? null,
    zone_id: record.zoneId || info.zoneId || null,
    managedById: record.managedById || null,
    rental_freq_changed: info.expectedRent ?? null,
    verification_status: record.isVerified || null,
    property_main_type: mainType,
    is_featured: tier === consts.FEATURED_TAG,
    is_premium: tier === consts.PREMIUM_TAG,
    property_sub_category: info.propertyMainType ?? null,
    is_similar_nearby: record.is_similar_nearby || null,
    ZOZI_msg_display: !view.contact.whatsApp,
    bedroom: factOf(view, consts.BEDROOMS_NO),
    bathroom: factOf(view, consts.BATHROOMS_NO),
    PDP_URL: pageLink(view),
    ...(photo && { img_URL: pictureOf(view, photo) }),
    is_month_freq: Boolean(extractRentalValues(record)[1]?.price),
    img_status: Boolean(photo),
  };
}

export const getEventsInfoFromAPI = (record?: ListingRecord) =>
  listingEvent(listingView(record ?? { id: '' }));

import { getLocationInfoAPIdata } from '#/domain/places/places';
import { consts } from '#/services/names/consts';
import type { EventParams } from '#/services/names/params';
import { strings } from '#/services/texts';
import { factOf, getManagedById, type ListingView, listingEvent, listingView } from './listing';
import type { Id, ListingInfo, ListingRecord } from './listingRecord';
import { getImageUrl } from './media';

/** The pictures of the open listing. */
type Gallery = { images?: { data?: readonly { content?: string }[] } } | null;

/** "Property_category" of what a screen shows. */
export const getInternationalProperty = (screen?: string) =>
  screen === consts.INTERNATIONAL_PAGE ? consts.INTERNATIONAL : consts.KSA;

/** "property_main_type" of a detail page. */
export const getPropertyMainType = (screen?: string) =>
  ({
    [consts.CDP_PAGE]: consts.PROJECT,
    [consts.UDP_PAGE]: consts.PROJECT,
    [consts.MDP_PAGE]: consts.MUHAKATAT,
    [consts.MDP_P]: consts.MUHAKATAT,
    [consts.ADP_PAGE]: consts.AUCTION,
  })[screen ?? ''] ?? consts.PROPERTY;

/** Which facts a page reports besides what every event tells, and what stands for one that is missing. */
type PageEvent = { fields: readonly (keyof ListingInfo)[]; empty: '' | null };
const PAGES = {
  property: { fields: ['title', 'address', 'zoneId'], empty: '' },
  project: {
    fields: ['title', 'address', 'currencyType', 'conversionUnit'],
    empty: '',
  },
  unit: { fields: ['title', 'address', 'zone', 'country', 'currencyType', 'conversionUnit'], empty: null },
  plan: { fields: ['title', 'address', 'zone', 'country', 'currencyType', 'conversionUnit'], empty: null },
} satisfies Record<string, PageEvent>;

function pageEvent(
  page: keyof typeof PAGES,
  view: ListingView,
  own: EventParams,
  picture?: string,
): EventParams {
  const { fields, empty }: PageEvent = PAGES[page];
  return {
    ...listingEvent(view, {
      ...Object.fromEntries(fields.map(field => [field, view.info[field] ?? empty])),
      ...own,
    }),
    img_URL: picture ? getImageUrl(view.id, picture, 800, view.isWhole) : '',
    img_status: Boolean(picture),
  };
}

const firstOf = (gallery?: Gallery) => gallery?.images?.data?.[0]?.content;
const on = (screen: string) => ({ screen_type: screen, screen_name: screen });

export function detailPageEvents(
  listing: ListingRecord,
  parentScreen?: string,
  gallery?: Gallery,
  page?: string,
) {
  const isPlan = page === consts.MDP_P;
  const screen =
    parentScreen === consts.INTERNATIONAL_PAGE ? parentScreen : isPlan ? consts.MDP_P : consts.PDP_PAGE;
  const own = { ...on(screen), Property_category: getInternationalProperty(parentScreen) };
  const event = pageEvent('property', listingView(listing), own, firstOf(gallery));
  return isPlan ? { ...event, img_URL: '' } : event;
}

export function compoundDetailEvents(project: ListingRecord, parentScreen?: string, gallery?: Gallery) {
  const view = listingView(project);
  const own = {
    isCompound: true,
    ...on(consts.CDP_PAGE),
    Property_category: getInternationalProperty(parentScreen),
    salePriceMin: view.info.salePriceMin ?? 0,
    salePriceMax: view.info.salePriceMax ?? 0,
  };
  return pageEvent('project', view, own, firstOf(gallery));
}

export const RevampUnitDetailEvents = (
  unit: ListingRecord,
  screen: string | undefined,
  compoundId: Id,
  gallery?: Gallery,
) =>
  pageEvent(
    'unit',
    listingView(unit, { kind: 'unit', parent: compoundId }),
    {
      isUnitDetail: true,
      ...on(screen ?? consts.UDP_PAGE),
      Property_category: getInternationalProperty(screen),
      unitCompoundID: unit.id,
      property_id: compoundId,
    },
    firstOf(gallery),
  );

export function MuhkatatDetailEvents(plan: ListingRecord) {
  const view = listingView(plan);
  return pageEvent('plan', view, on(consts.MDP_PAGE), view.photos[0]);
}

/** The card of a pin on the map, with the place that it stands in. */
export function mapBoxPropertyCardEvent(item: ListingRecord, parentScreen?: string): EventParams {
  const view = listingView(item);
  const { info, isWhole } = view;
  const managedById = info.managedById ?? (isWhole ? 0 : undefined);
  return {
    ...getLocationInfoAPIdata(info, item.propertyRegionId),
    isCompound: isWhole,
    district_id: isWhole ? info.districtId : info.districId,
    district: isWhole ? info.district : info.zone,
    ...on(consts.SRP_MAP_PAGE),
    Property_category: getInternationalProperty(parentScreen),
    Managed_by: getManagedById(managedById),
    city: info.city,
    city_id: info.cityId,
    service: info.propertyFor,
    property_type: info.propertySubType,
    managedById,
    property_Id: item.id,
    bedroom: factOf(view, consts.BEDROOMS_NO),
    bathroom: factOf(view, consts.BATHROOMS_NO),
    title: info.title ?? '',
    address: info.address ?? '',
    salePriceMin: info.salePriceMin ?? 0,
    salePriceMax: info.salePriceMax ?? 0,
    currencyType: info.currencyType ?? '',
    conversionUnit: info.conversionUnit ?? '',
    verification_status: item.isVerified,
    is_featured: item.packageData?.subsPkg === consts.FEATURED_LISTING,
    ZOZI_msg_display: !view.contact.whatsApp,
  };
}

/** What events call a rail, by the heading that it shows. */
export function getHeading(heading: string) {
  if (heading === strings('detailCarousal.recommendedProperties')) return 'Recommended_properties';
  if (heading === strings('detailCarousal.projects')) return 'project';
  if (heading === strings('detailCarousal.recommendedProjects')) return 'Recommended_project';
  return 'Trending_properties';
}

import { PPL_RENT_ID } from '#/domain/shortForms/values';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import type { State } from '../../server/route';
import { licenceOf, slugOf } from '../../world/listings';
import type { Advertiser, Facing, Listing } from '../../world/records';
import { addressOf, amenities } from '../../world/words';
import { masterId, masterSlug } from './masters';
import type { Posting } from './posting';

const FACING = 'property_facing_type';
const FURNISHING = 'property_furnishing_type';
const DEED = {
  constrained: 'isCondtrained',
  halted: 'isHalt',
  testament: 'isTestament',
  pawned: 'isPawned',
} as const;
type Warning = keyof typeof DEED;

const thisYear = () => new Date().getFullYear();
const numberOf = (figure: unknown) =>
  figure == null || figure === '' ? undefined : Number.parseInt(String(figure), 10);
const textOf = (number?: number) => (number === undefined ? undefined : String(number));

/** What the form would have saved for a listing of the world. */
export function sectionsOf(listing: Listing): Posting['sections'] {
  const { district, kind, point, age, area, deed = [] } = listing;
  return {
    basic: {
      listingTypeId: listing.purpose === 'sale' ? consts.PP_SALE_ID : PPL_RENT_ID,
      cityId: district.city.id,
      districtId: district.id,
    },
    location: { address: addressOf(district).en, lat: point[1], long: point[0], exactLocation: true },
    details: {
      mainTypeId: kind.category === 'commercial' ? consts.COMMERCIAL_ID : consts.RESIDENTIAL_ID,
      propertyTypeId: String(kind.id),
      ...(age !== undefined && {
        possessionTypeId: String(masterId('property_possession_type', 'ready')),
        buildYear: String(thisYear() - age),
        builtUpArea: String(area),
      }),
      carpetArea: String(area),
      electricityMeter: true,
      waterMeter: true,
      streetInfo: listing.streets.map(({ width, facing }, at) => ({
        facingTypeId: masterId(FACING, facing) ?? 0,
        streetWidth: String(width),
        position: at + 1,
      })),
      price: String(listing.price),
    },
    features: {
      Bedroom: textOf(listing.bedrooms),
      Bathroom: textOf(listing.bathrooms),
      TotalCarParking: textOf(listing.parking || undefined),
      furnishingTypeId: textOf(masterId(FURNISHING, listing.furnishing)),
    },
    media: { PropertyFiles: listing.media.images.map(name => ({ name })) },
    amenities: { amenities: listing.amenities },
    verification: Object.fromEntries(deed.map(flag => [DEED[flag], true])),
  };
}

const ROLES: Record<number, Advertiser['role'] | undefined> = {
  [consts.PROPERTY_ADD_BY_BROKER]: 'broker',
  [consts.PROPERTY_ADD_BY_DEVELOPER]: 'developer',
};

/** The person who gets the enquiries about a posting. */
export function advertiserOf({ accounts }: State, { accountId, assignee }: Posting): Advertiser | undefined {
  const account = accounts.find(({ id }) => id === accountId);
  if (!account) return undefined;
  const { fullName, phoneNumber: phone } = assignee ?? account;
  return {
    id: 9000 + account.id,
    role: ROLES[account.roleId] ?? 'owner',
    name: { en: fullName, ar: (!assignee && account.arabicName) || fullName },
    phone,
    whatsApp: phone,
    picture: 'man-1.png',
    featured: false,
  };
}

/** A posting as the market shows it; undefined until its place and its type are saved. */
export function listingOf(state: State, posting: Posting): Listing | undefined {
  const { id, model, createdAt, updatedAt } = posting;
  const { basic, location, details, features, media, amenities: texts, verification } = posting.sections;
  const kind = state.world.kinds.find(each => same(each.id, details?.propertyTypeId));
  const district = state.world.districts.find(each => same(each.id, basic?.districtId));
  const advertiser = advertiserOf(state, posting);
  if (!kind || !district || !advertiser) return undefined;

  const purpose = same(basic?.listingTypeId, consts.PP_SALE_ID) ? 'sale' : 'rent';
  const price = numberOf(details?.price) ?? 0;
  const year = numberOf(details?.buildYear);
  const place = addressOf(district);
  const plain = {
    en: `${kind.name.en} for ${purpose} in ${place.en}`,
    ar: `${kind.name.ar} ${purpose === 'sale' ? 'للبيع' : 'للإيجار'} في ${place.ar}`,
  };
  const typed = (text?: string) => (text ? { en: text, ar: text } : undefined);
  return {
    ...model,
    type: 'listing',
    id,
    kind,
    purpose,
    price,
    district,
    advertiser,
    updatedAt,
    status: 'available',
    reference: String(id),
    slug: slugOf(`${kind.slug} ${purpose} ${place.en}`, id),
    title: typed(texts?.title) ?? model?.title ?? plain,
    description: typed(texts?.description) ?? model?.description ?? plain,
    point: location?.long && location.lat ? [location.long, location.lat] : district.centre,
    rent: purpose === 'rent' ? { yearly: price, usual: 'yearly' } : undefined,
    area: numberOf(details?.builtUpArea) ?? numberOf(details?.carpetArea) ?? 0,
    age: year && thisYear() - year,
    bedrooms: numberOf(features?.Bedroom),
    bathrooms: numberOf(features?.Bathroom),
    parking: numberOf(features?.TotalCarParking),
    furnishing: masterSlug(FURNISHING, features?.furnishingTypeId) as Listing['furnishing'],
    streets: (details?.streetInfo ?? []).flatMap(({ facingTypeId, streetWidth }) => {
      const facing = masterSlug(FACING, facingTypeId) as Facing | undefined;
      return facing ? { facing, width: Number(streetWidth) } : [];
    }),
    amenities: (texts?.amenities ?? []).map(String).filter(key => key in amenities),
    media: {
      images: media?.PropertyFiles?.map(({ name }) => name) ?? [],
      floorPlans: model?.media.floorPlans ?? [],
    },
    verified: posting.isVerified === true,
    deed: (Object.keys(DEED) as Warning[]).filter(flag => verification?.[DEED[flag]]),
    licence: licenceOf(id, createdAt),
    postedAt: createdAt,
  };
}

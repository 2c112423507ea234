import type { Feature, Point } from 'geojson';
import type { Id, ListingRecord } from '#/domain/listing/listingRecord';
import { hasPrice, returnMapMarkerPriceText } from '#/domain/listing/prices';
import { toPoint } from '#/domain/places/geo';
import { same } from '#/services/formats';
import { customLogger } from '#/services/log';
import { consts } from '#/services/names/consts';

export type PropertyMarkerFeature = Feature<
  Point,
  {
    price: string;
    id: Id;
    isVerified?: boolean;
    propIdentityTypeId: Id;
    subsPkg?: string;
    propertySubType: string;
    logo: string;
    pinBgColor: string;
    pinTextColor: string;
    showPropertyType: string | false;
    showMarker: boolean;
  }
>;
export type Pins = { type: 'FeatureCollection'; features: PropertyMarkerFeature[] };

export const collectionOf = <F>(features: F[]) => ({ type: 'FeatureCollection' as const, features });

/** Tells pins apart: a project and a property may have the same id. */
export const pinKey = ({ properties }: PropertyMarkerFeature) =>
  `${properties.propIdentityTypeId} ${properties.id}`;

/** Later pins lie over earlier ones. */
const LAYERS: (string | undefined)[] = [consts.PREMIUM_LISTING, consts.PREMIUM_LISTING_COMPOUND];
const layerOf = (listing?: ListingRecord) => LAYERS.indexOf(listing?.packageData?.subsPkg);

const premiumPushToLast = (listings: readonly ListingRecord[]) =>
  [-1, 0, 1].flatMap(layer => listings.filter(listing => layerOf(listing) === layer));

function pinOf(listing: ListingRecord): PropertyMarkerFeature | undefined {
  const { id = '', isVerified, propIdentityTypeId = '', developerInfo = {} } = listing;
  const coordinates = toPoint(listing.location);
  if (!coordinates?.every(Boolean)) return undefined;
  const isProject = same(propIdentityTypeId, consts.PROPERTY_COMPOUND_TYPE_ID);
  const info = (isProject ? listing.projectInfo : listing.propertyInfo) ?? {};
  const { propertySubType = '' } = info;
  const { logo = '', pinBgColor = '', pinTextColor = '' } = developerInfo;
  const subsPkg = listing.packageData?.subsPkg || undefined;
  const isPriced = hasPrice(info);
  const showPropertyType = (!isPriced && (propertySubType || info.unitTypes?.[0]?.name)) || false;
  return {
    type: 'Feature',
    geometry: { type: 'Point', coordinates },
    properties: {
      price: isPriced ? returnMapMarkerPriceText({ ...info, subsPkg }) : '',
      id,
      isVerified,
      propIdentityTypeId,
      subsPkg,
      propertySubType,
      logo,
      pinBgColor,
      pinTextColor,
      showPropertyType,
      showMarker: isPriced || Boolean(showPropertyType),
    },
  };
}

/** The pins of a response in drawing order, each once. A listing that can't be read or placed is skipped. */
export function makeGeoJSONOfMarker(listings: readonly ListingRecord[]): Pins {
  const pins = premiumPushToLast(listings).flatMap(listing => {
    try {
      return pinOf(listing) ?? [];
    } catch (error) {
      customLogger('unreadable map pin', error);
      return [];
    }
  });
  return collectionOf([...new Map(pins.map(pin => [pin.properties.id ? pinKey(pin) : pin, pin])).values()]);
}

/** The same pins with one of them drawn last. */
export function withPinOnTop(pins: Pins | null, id: Id) {
  const pin = pins?.features.find(({ properties }) => same(properties.id, id));
  return pins && pin ? collectionOf([...pins.features.filter(other => other !== pin), pin]) : pins;
}

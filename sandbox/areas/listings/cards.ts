import type { Fact, Lister, ListingInfo, ListingRecord } from '#/domain/listing/listingRecord';
import { ago } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { listingStatus } from '#/services/names/listingStatus';
import type { Ask } from '../../server/route';
import type { Advertiser, District, Listing, Offer, Plan, Project } from '../../world/records';
import { addressOf, counted, grouped } from '../../world/words';
import { isFree, priced, unitsOnOffer } from './listings';

export type Reader = Pick<Ask, 'language' | 'say' | 'origin'>;

const STATUS = {
  available: consts.STATUS_AVAILABLE,
  reserved: consts.RESERVED,
  sold: listingStatus.TAB_TYPE_SOLDID,
  rented: listingStatus.TAB_TYPE_RENTEDID,
};
export const STATUS_NAMES = {
  available: ['Available', 'متاح'],
  reserved: ['Reserved', 'محجوز'],
  sold: ['Sold', 'تم البيع'],
  rented: ['Rented', 'تم التأجير'],
} as const;

/** Facts by their key: the name in both languages and the glyph. */
const FACTS = {
  [consts.BEDROOMS_NO]: ['Bedrooms', 'غرف النوم', 'bedroom'],
  [consts.BATHROOMS_NO]: ['Bathrooms', 'دورات المياه', 'bathroom'],
  [consts.BUITL_UP_AREA]: ['Area', 'المساحة', 'land-area'],
  [consts.MASTERPLAN_AREA]: ['Plot sizes', 'مساحة القطع', 'plot-area'],
  [consts.PARKINGS_NO]: ['Parking', 'المواقف', 'indoor-parking'],
  [consts.FURNISHING_TYPE]: ['Furnishing', 'التأثيث', 'wardrobe'],
  [consts.NO_OF_HOMES]: ['Available', 'متاح', 'home'],
  [consts.COMPLETIONYEAR]: ['Completion', 'سنة التسليم', 'calendar'],
} as const;
type FactKey = keyof typeof FACTS;

const factsOf = (rows: [FactKey, Fact['value']][], { say }: Reader): Fact[] =>
  rows.flatMap(([key, value]) => {
    const [en, ar, iconClass] = FACTS[key];
    const isArea = key === consts.BUITL_UP_AREA || key === consts.MASTERPLAN_AREA;
    const fact = { key, name: say(en, ar), iconClass, value, ...(isArea && { unit: say('m²', 'م²') }) };
    return value === undefined ? [] : fact;
  });

/** The ends of some numbers. */
const endsOf = (numbers: number[]) => [Math.min(...numbers), Math.max(...numbers)] as const;
const span = (numbers: number[]) => {
  const [least, most] = endsOf(numbers);
  if (!numbers.length) return undefined;
  return least === most ? String(most) : `${least}-${most}`;
};

const addressInfo = (district: District, { language }: Reader) => {
  const { city, zone } = district;
  return {
    address: addressOf(district)[language],
    country: city.country.name[language],
    city: city.name[language],
    cityId: city.id,
    zone: zone?.name[language],
    zoneId: zone?.id,
    district: district.name[language],
    districtId: district.id,
    districId: district.id,
  };
};

const pictureOf = (advertiser: Advertiser, { origin }: Pick<Reader, 'origin'>) =>
  `${origin}/files/advertisers/${advertiser.id}/${advertiser.picture}`;

export const listerOf = (advertiser: Advertiser, reader: Reader): Lister => {
  const { name, company, phone, whatsApp } = advertiser;
  const { language } = reader;
  return {
    name: (company ?? name)[language],
    fullName: name[language],
    companyName: company?.[language],
    cmpLogoUrl: company && pictureOf(advertiser, reader),
    phone,
    whatsApp,
    phoneNumberCountryCode: consts.COUNTRY_CODE_V2,
  };
};

/** Who is called about an offer, and by which licence it may be advertised. */
const contactOf = ({ advertiser, licence }: Offer, reader: Reader): Lister => ({
  ...listerOf(advertiser, reader),
  zoziAdvLicNo: licence?.number,
});

const money = ({ say }: Reader) => {
  const currency = say('SAR', 'ر.س');
  return { currencyType: currency, conversionUnit: currency };
};
const pricesOf = (prices: number[], reader: Reader): ListingInfo => {
  const [least, most] = endsOf(prices);
  return {
    ...money(reader),
    ...(prices.length && {
      conversionPriceMin: least,
      conversionPriceMax: most,
      salePriceMin: least,
      salePriceMax: most,
    }),
  };
};

function rentOf({ price, rent }: Listing): ListingInfo {
  if (!rent) return {};
  const currency = { enCurrencyType: 'SAR', arCurrencyType: 'ر.س' };
  const { yearly, monthly, usual } = rent;
  return {
    expectedRent: rent[usual] ?? price,
    rentFreq: {
      yearly: { amount: yearly, default_freq: usual === 'yearly', ...currency },
      monthly: { amount: monthly, default_freq: usual === 'monthly', ...currency },
    },
  };
}

/** A home, a unit of a project or a plot of a plan: its facts stand in `propertyInfo`. */
function home(listing: Listing, reader: Reader) {
  const { language, say } = reader;
  const { kind, purpose, price, status, bedrooms, unit, plot } = listing;
  const [en, ar] = STATUS_NAMES[status];
  return {
    propIdentityTypeId: consts.PROPERTY_TYPE_ID,
    propertyOwner: contactOf(listing, reader),
    ...(unit && { compoundDetails: { unitNo: unit.number, compoundId: unit.project.id } }),
    ...(plot && { compoundDetails: { unitNo: plot.number, compundId: plot.plan.id } }),
    attributes: factsOf(
      [
        [consts.BEDROOMS_NO, bedrooms === 0 ? say('Studio', 'استوديو') : bedrooms],
        [consts.BATHROOMS_NO, listing.bathrooms],
        [consts.BUITL_UP_AREA, listing.area],
        [consts.PARKINGS_NO, listing.parking],
        [consts.FURNISHING_TYPE, listing.furnishing === 'furnished' ? say('Furnished', 'مؤثث') : undefined],
      ],
      reader,
    ),
    info: {
      propertySubType: kind.name[language],
      propertyMainType: kind.category,
      propertyFor: purpose,
      statusTypeId: listing.holder?.until ? consts.PRE_RESERVED : STATUS[status],
      ...money(reader),
      conversionPrice: price,
      salePriceMin: price,
      salePriceMax: price,
      ...rentOf(listing),
      ...(unit && { tags: [{ type: status, name: say(en, ar) }] }),
    },
  };
}

/** Reserved units and plots are still advertised, but don't count as available. */
const countAvailable = (children: { status: string }[]) =>
  children.filter(({ status }) => status === 'available').length;

function project(entry: Project, reader: Reader) {
  const { kinds, purpose, advertiser, completedAt } = entry;
  const { language } = reader;
  const lister = contactOf(entry, reader);
  const free = priced(unitsOnOffer(entry));
  const bedrooms = free.flatMap(unit => unit.bedrooms || []);
  return {
    propIdentityTypeId: consts.PROPERTY_COMPOUND_TYPE_ID,
    contactDetails: lister,
    developerInfo: {
      name: lister.name,
      logo: pictureOf(advertiser, reader),
      pinBgColor: '#3A3FC4',
      pinTextColor: '#FFFFFF',
    },
    attributes: factsOf(
      [
        [consts.BEDROOMS_NO, span(bedrooms)],
        [consts.BUITL_UP_AREA, span(free.map(unit => unit.area))],
        [consts.COMPLETIONYEAR, String(new Date(completedAt).getFullYear())],
        [consts.NO_OF_HOMES, countAvailable(entry.units)],
      ],
      reader,
    ),
    info: {
      propertySubType: kinds.map(({ name }) => name[language]).join(reader.say(', ', '، ')),
      propertyMainType: kinds[0]?.category,
      unitTypes: kinds.map(({ id, name }) => ({ id, name: name[language] })),
      propertyFor: purpose,
      statusTypeId: STATUS.available,
      ...pricesOf(
        free.map(unit => unit.price),
        reader,
      ),
    },
  };
}

function plan(entry: Plan, reader: Reader) {
  const { plots } = entry;
  const free = priced(plots.filter(isFree));
  const available = countAvailable(plots);
  return {
    propIdentityTypeId: consts.PROPERTY_MUHAKATAT_TYPE_ID,
    contactDetails: contactOf(entry, reader),
    attributes: factsOf(
      [
        [consts.MASTERPLAN_AREA, span(free.map(plot => plot.area))],
        [consts.NO_OF_HOMES, available],
      ],
      reader,
    ),
    labels: [{ name: reader.say('Master plan', 'مخطط') }],
    info: {
      propertyFor: consts.PROPERTY_BUY,
      statusTypeId: free.length ? STATUS.available : STATUS.sold,
      tags: [
        {
          type: 'available',
          name: reader.say(
            `${grouped(available)} available`,
            counted(available, ['قطعة واحدة متاحة', 'قطعتان متاحتان', 'قطع متاحة', 'قطعة متاحة']),
          ),
        },
      ],
      ...pricesOf(
        free.map(plot => plot.price),
        reader,
      ),
    },
  };
}

/** An answer with what its record says otherwise. */
export const asSent = <T>({ sent }: { sent?: Record<string, unknown> }, answer: T): T =>
  sent
    ? JSON.parse(JSON.stringify(answer), (name, value) => {
        if (Object.hasOwn(sent, name)) return sent[name];
        return Object.hasOwn(sent, value?.key ?? '') ? { ...value, value: sent[value.key] } : value;
      })
    : answer;

/** Whatever is offered, as lists carry it. */
export function cardOf(entry: Offer, reader: Reader) {
  const { language } = reader;
  const { id, slug, district, media, verified, package: tier, point, postedAt } = entry;
  const isHome = entry.type === 'listing';
  const { info, ...own } =
    entry.type === 'listing'
      ? home(entry, reader)
      : entry.type === 'project'
        ? project(entry, reader)
        : plan(entry, reader);
  const isOurs = entry.type === 'plan' ? entry.master : entry.type === 'listing' && entry.isOurs;
  const managedById = isOurs ? consts.SELVAR_MANAGED_PROPERTY : consts.BROKER_MANAGED_PROPERTY;
  const place = addressInfo(district, reader);
  const facts = { title: entry.title[language], slug, managedById, ...place, ...info };
  const record: ListingRecord = {
    id,
    managedById,
    isVerified: verified,
    isZoziProp: isHome && !media.images.length,
    propertyRegionId: district.city.country.id === 1 ? consts.KSA_REGION : consts.INTERNATIONAL_REGION,
    cityId: place.cityId,
    zoneId: place.zoneId,
    district: place.district,
    districtId: place.districtId,
    packageData: tier ? { subsPkg: `${tier}-${entry.type}` } : null,
    propertyFiles: { images: isHome ? media.images : media.images.map(name => ({ name })) },
    [isHome ? 'propertyInfo' : 'projectInfo']: facts,
    ...own,
  };
  return asSent(entry, {
    ...record,
    slug,
    location: { lat: point[1], lon: point[0] },
    ageOfListing: ago(postedAt, language),
    roiPrediction: 'roi' in entry && entry.purpose === consts.PROPERTY_BUY ? entry.roi : undefined,
  });
}

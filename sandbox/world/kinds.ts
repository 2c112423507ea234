/*
 * Describes the kinds of property on the market. Two tables of rows give ids, names and families,
 * a third gives the figures by slug, and read merges them into one record per kind. The listings
 * draw kinds by the sale and rent weights and work out size, price and rent from the remaining
 * figures.
 */
import { codes } from '#/services/names/codes';
import type { Kind } from './records';

/** How a kind is written about, furnished and photographed. */
type Family = 'house' | 'flat' | 'land' | 'building' | 'work' | 'leisure';

export interface MarketKind extends Kind {
  /**
   * Decides which facts a listing has: land gets no age or parking, for instance, and only houses
   * and flats get a furnishing.
   */
  family: Family;
  /** The Arabic noun is feminine. */
  feminine: boolean;
  /** How often it is offered. */
  sale: number;
  /**
   * Both are weights, compared with those of other kinds, so they need not add up to 100.
   */
  rent: number;
  /** Square metres, from and to. */
  area: [number, number];
  /** What share of the district's land price a square metre costs, and how many riyals its walls add. */
  price: [landShare: number, walls: number];
  /** A year's rent as a share of the price. */
  yearly: number;
  /**
   * Left out for kinds without bedrooms; their listings then have no such field at all.
   */
  bedrooms?: [number, number];
  /** Found at the edge of a city. */
  outlying: boolean;
}

/**
 * Columns are id, slug, English name, Arabic name, gender and family; read takes them by position.
 * The const assertion keeps slugs as literal types, from which the keys of the market table
 * follow.
 */
const residential = [
  [401, 'apartment', 'Apartment', 'شقة', 'f', 'flat'],
  [402, 'villa', 'Villa', 'فيلا', 'f', 'house'],
  [Number(codes.TOWNHOUSE_ID), 'townhouse', 'Townhouse', 'تاون هاوس', 'm', 'house'],
  [408, 'duplex', 'Duplex', 'دوبلكس', 'm', 'house'],
  [417, 'floor', 'Floor', 'دور', 'm', 'flat'],
  [403, 'palace', 'Palace', 'قصر', 'm', 'house'],
  [405, 'residential-building', 'Residential building', 'عمارة سكنية', 'f', 'building'],
  [Number(codes.RESIDENTIAL_LAND_ID), 'residential-land', 'Residential land', 'أرض سكنية', 'f', 'land'],
  [409, 'rest-house', 'Rest house', 'استراحة', 'f', 'leisure'],
  [407, 'chalet', 'Chalet', 'شاليه', 'm', 'leisure'],
  [Number(codes.FARM_HOUSE_ID), 'farm', 'Farm', 'مزرعة', 'f', 'leisure'],
  [413, 'labour-camp', 'Staff housing', 'سكن عمال', 'm', 'building'],
] as const;

const commercial = [
  [410, 'retail-outlet', 'Shop', 'محل', 'm', 'work'],
  [411, 'office-space', 'Office', 'مكتب', 'm', 'work'],
  [415, 'showroom', 'Showroom', 'معرض', 'm', 'work'],
  [Number(codes.WAREHOUSE_ID), 'warehouse', 'Warehouse', 'مستودع', 'm', 'work'],
  [
    Number(codes.COMMERCIAL_BUILDING_ID),
    'commercial-building',
    'Commercial building',
    'عمارة تجارية',
    'f',
    'building',
  ],
  [Number(codes.COMMERCIAL_LAND_ID), 'commercial-land', 'Commercial land', 'أرض تجارية', 'f', 'land'],
] as const;

type Row = (typeof residential)[number] | (typeof commercial)[number];
type Market = Pick<MarketKind, 'sale' | 'rent' | 'area' | 'price' | 'yearly' | 'bedrooms'>;

/**
 * Keyed by the slugs of both tables, so a new row without figures doesn't compile. Take a new
 * villa of 300 square metres where land costs 3000: 300 × (3000 × 1 + 2900) is 1,770,000, and a
 * year's rent is 0.044 of that, 77,880, before any random spread and rounding.
 */
const market: Record<Row[1], Market> = {
  apartment: { sale: 22, rent: 32, area: [78, 235], price: [0.52, 2700], yearly: 0.068, bedrooms: [1, 5] },
  villa: { sale: 26, rent: 8, area: [220, 720], price: [1, 2900], yearly: 0.044, bedrooms: [4, 8] },
  townhouse: { sale: 6, rent: 2, area: [150, 250], price: [0.98, 3100], yearly: 0.05, bedrooms: [3, 5] },
  duplex: { sale: 5, rent: 2, area: [190, 330], price: [0.96, 3000], yearly: 0.048, bedrooms: [3, 6] },
  floor: { sale: 8, rent: 10, area: [170, 390], price: [0.6, 2400], yearly: 0.058, bedrooms: [3, 6] },
  palace: { sale: 0.6, rent: 0.1, area: [1200, 4200], price: [1, 4200], yearly: 0.03, bedrooms: [8, 14] },
  'residential-building': { sale: 4, rent: 0.6, area: [420, 1250], price: [1.05, 5600], yearly: 0.072 },
  'residential-land': { sale: 16, rent: 0, area: [250, 1100], price: [1, 0], yearly: 0 },
  'rest-house': { sale: 2, rent: 3, area: [500, 2500], price: [0.3, 650], yearly: 0.07, bedrooms: [1, 4] },
  chalet: { sale: 1.2, rent: 2.5, area: [250, 900], price: [0.6, 1700], yearly: 0.08, bedrooms: [2, 4] },
  farm: { sale: 2, rent: 0.5, area: [5000, 60000], price: [0.045, 25], yearly: 0.03, bedrooms: [1, 4] },
  'labour-camp': { sale: 0.3, rent: 1, area: [600, 2400], price: [0.5, 1900], yearly: 0.09 },
  'retail-outlet': { sale: 0.8, rent: 6, area: [35, 280], price: [0.95, 3600], yearly: 0.078 },
  'office-space': { sale: 0.8, rent: 5.5, area: [55, 520], price: [0.75, 3600], yearly: 0.078 },
  showroom: { sale: 0.4, rent: 2.2, area: [180, 950], price: [0.9, 3200], yearly: 0.075 },
  warehouse: { sale: 0.6, rent: 3, area: [350, 4200], price: [0.3, 900], yearly: 0.085 },
  'commercial-building': { sale: 1.4, rent: 0.6, area: [600, 2200], price: [1.6, 8200], yearly: 0.075 },
  'commercial-land': { sale: 3.6, rent: 0.9, area: [600, 4200], price: [1.65, 0], yearly: 0.04 },
};

/**
 * These are placed in the cheapest quarter of a city's districts.
 */
const outlying: Row[1][] = ['rest-house', 'farm', 'labour-camp', 'warehouse'];

/**
 * Takes the category first, so that one reader serves both tables. The figures are spread in by
 * slug.
 */
const read =
  (category: Kind['category']) =>
  ([id, slug, en, ar, gender, family]: Row): MarketKind => ({
    id,
    slug,
    name: { en, ar },
    category,
    family,
    feminine: gender === 'f',
    ...market[slug],
    outlying: outlying.includes(slug),
  });

/**
 * Listings use these objects themselves as map keys, so pass them on rather than copies.
 */
export const kinds = [...residential.map(read('residential')), ...commercial.map(read('commercial'))];

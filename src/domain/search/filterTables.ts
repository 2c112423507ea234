import type { Id } from '#/domain/listing/listingRecord';
import { currencyArabicFormatter } from '#/services/formats';
import { codes } from '#/services/names/codes';
import { consts } from '#/services/names/consts';
import type { TextKey } from '#/services/texts';

/** An option of a filter; its texts are keys of the app's texts or plain numbers. */
export type FilterOption = {
  id?: Id;
  propertyTitle?: string;
  fullName?: string;
  propertyIcon?: string;
  /** The type is offered in projects too. */
  projectOnly?: boolean;
  /** The name of a neighbourhood and the word for what it costs. */
  en?: { title?: string; currenyType?: string };
  ar?: { title?: string; currenyType?: string };
  selected?: boolean;
  /** The district was chosen by a tap on the map. */
  ploygonClickedDistrict?: boolean;
  /** What a neighbourhood costs. */
  salePrice?: Id;
  conversionPrice?: Id;
  /** The ends of a price or a size. */
  min?: Id;
  max?: Id;
};
export type Options = readonly FilterOption[];

/** What searches call the types that the master lists call differently. */
const SEARCH_SLUGS: Record<string, string | undefined> = {
  [consts.VILLA]: consts.VILLA_TOWNHOUSE,
  townhouse: consts.VILLA_TOWNHOUSE,
  'residential-building': consts.BUILDING,
  farm: consts.FARMHOUSE,
  showroom: 'showroom-1',
  'commercial-building': 'building-1',
  'commercial-land': 'land',
};
export const searchSlug = (slug: string) => SEARCH_SLUGS[slug] ?? slug;

/** The servers' word for an option. */
const wordFor = <I extends Id>(id: I) => (codes.SEARCH_WORDS[String(id)] ?? id) as I;
/** A type as searches name it, whichever list it comes from. */
export const typeWord = (slug: Id) => wordFor<Id>(searchSlug(String(slug)));

// These tables are shared, so they are frozen: whoever shows or chooses options works on copies.
const frozen = <T extends object>(rows: readonly T[]) => Object.freeze(rows.map(row => Object.freeze(row)));

const types = (rows: [id: string, title: TextKey, icon: string, inProjects?: true][]): Options =>
  frozen(
    rows.map(([id, propertyTitle, propertyIcon, projectOnly = false]) => ({
      id: wordFor(id),
      propertyTitle,
      propertyIcon,
      projectOnly,
      selected: false,
    })),
  );

/** Types of homes; the ids are the slugs by which the back end searches. */
export const propertyTypeData = types([
  [consts.VILLA_TOWNHOUSE, 'filter.villa', 'villa', true],
  ['apartment', 'filter.apartment', 'apartment', true],
  ['residential-land', 'filter.land', 'land'],
  ['floor', 'filter.floor', 'floors', true],
  ['duplex', 'filter.duplex', 'duplex', true],
  [consts.BUILDING, 'filter.building', 'building'],
  ['rest-house', 'filter.restHouse', 'rent-house'],
  ['chalet', 'filter.chalet', 'chalet'],
  [consts.FARMHOUSE, 'filter.farm', 'farm'],
  ['palace', 'filter.palace', 'palace'],
  ['labour-camp', 'filter.staffHousing', 'building'],
]);

export const commercialPropertyTypeData = types([
  ['office-space', 'filter.office', 'office-space', true],
  ['retail-outlet', 'filter.shop', 'retail-outlet', true],
  ['showroom-1', 'filter.showroom', 'retail-outlet'],
  ['warehouse', 'filter.warehouse', 'my-properties'],
  ['building-1', 'filter.building', 'building'],
  ['land', 'filter.land', 'land'],
]);

type Told = FilterOption & { propertyTitle: TextKey | `${number}${string}`; fullName?: TextKey };
const options = (rows: readonly Told[]): Options => frozen(rows);

/** Numbers from the first to the last, which stands for itself and all above it: 1, 2, 3+. */
const counts = (first: number, last: number, fullName: TextKey): Told[] =>
  Array.from({ length: last - first + 1 }, (_, i) => first + i).map(id => ({
    id,
    propertyTitle: id === last ? `${id}+` : `${id}`,
    fullName,
    selected: false,
  }));

export const bedroomsData = options([
  { id: 0, propertyTitle: 'filter.studio', selected: false },
  ...counts(1, 9, 'searchText.Beds'),
]);
export const bathroomsData = options(counts(1, 6, 'searchText.Baths'));
export const parkingData = options(counts(1, 5, 'searchText.parking'));

/** Years: from the first number of the id up to, but not at, the second. */
export const propertyAgeData = options([
  { id: '0_1', propertyTitle: 'filter.lessThanYear', fullName: 'filter.lessThanYear', selected: false },
  ...[1, 5, 10, 20].map(
    (from, i, all): Told => ({
      id: `${from}_${all[i + 1] ?? 100}`,
      propertyTitle: all[i + 1] ? `${from}-${all[i + 1]}` : `${from}+`,
      fullName: 'calculator.years',
      selected: false,
    }),
  ),
]);

/** The ids are those of the back end's list of furnishings. */
export const furnishingsData = options([
  { id: wordFor(481), propertyTitle: 'filter.furnished', selected: false },
  { id: wordFor(482), propertyTitle: 'filter.partlyFurnished', selected: false },
  { id: wordFor(483), propertyTitle: 'filter.unfurnished', selected: false },
]);

export type Step = { val: number; formateVal: string };
export type Steps = readonly Step[];
/** The steps of a range and one more, which stands for everything above the last of them. */
const steps = (...values: number[]): Steps => {
  const cap = values.at(-1) ?? 0;
  return frozen([
    ...values.map(val => ({ val, formateVal: currencyArabicFormatter(val) })),
    { val: cap + 1, formateVal: `${currencyArabicFormatter(cap)}+` },
  ]);
};
const thousand = (value: number) => value * 1000;

export const propertyPriceData = steps(
  ...[0, 100, 200, 300, 400, 500, 600, 700, 800, 900, 1000, 1250, 1500, 1750, 2000].map(thousand),
  ...[2500, 3000, 3500, 4000, 5000, 6000, 7500, 10_000].map(thousand),
);
export const projectPriceDataForRent = steps(
  ...[0, 5, 10, 15, 20, 25, 30, 35, 40, 50, 60, 70, 80, 100, 120, 150, 200, 250, 300, 400, 500].map(thousand),
);
export const propertySizeData = steps(
  ...[
    0, 50, 100, 150, 200, 250, 300, 350, 400, 500, 600, 750, 1000, 1500, 2000, 3000, 5000, 10_000, 20_000,
    35_000,
  ],
);
/** Projects and plans are asked for on the scale of sales. */
export const projectPriceData = propertyPriceData;
export const muhakatatRangeData = propertyPriceData;

const lastOf = (scale: Steps) => (scale.at(-1) as Step).val;
export const BUY_BUDGET_LAST_VAL = lastOf(propertyPriceData);
export const RENT_BUDGET_LAST_VAL = lastOf(projectPriceDataForRent);

export type BudgetRange = FilterOption & { range: [min: number, max: number] };
const budgets = (rows: [title: TextKey, min: number, max: number][]): readonly BudgetRange[] =>
  frozen(
    rows.map(([propertyTitle, min, max], i) => ({
      id: i + 1,
      propertyTitle,
      range: [min, max] as [number, number],
      selected: false,
    })),
  );
/** Budgets to choose between the results. */
export const bottomSheetBudgetRangeBuy = budgets([
  ['filter.buyUpTo500K', 0, 500_000],
  ['filter.buy500KTo1M', 500_000, 1_000_000],
  ['filter.buy1MTo2M', 1_000_000, 2_000_000],
  ['filter.buyOver2M', 2_000_000, BUY_BUDGET_LAST_VAL],
]);
export const bottomSheetBudgetRangeRent = budgets([
  ['filter.rentUpTo30K', 0, 30_000],
  ['filter.rent30KTo60K', 30_000, 60_000],
  ['filter.rent60KTo100K', 60_000, 100_000],
  ['filter.rentOver100K', 100_000, RENT_BUDGET_LAST_VAL],
]);

type Named = { id: string; title: TextKey };
export const propertyCategory: readonly [Named, Named] = frozen<Named>([
  { id: consts.RESIDENTIAL, title: 'filter.residential' },
  { id: consts.COMMERCIAL, title: 'filter.commercial' },
]) as [Named, Named];

export const purchaseOption: readonly [Named, Named] = frozen<Named>([
  { id: consts.PROPERTY_BUY, title: 'filter.buy' },
  { id: consts.PROPERTY_RENT, title: 'filter.Rent' },
]) as [Named, Named];
export const propertyStatusData: Options = frozen(
  purchaseOption.map(({ id, title }) => ({ id, propertyTitle: title, selected: false })),
);

export type SortOption = { id?: string; title?: string; checked?: boolean };
/** The orders of a list of listings; the first is the usual one. */
export const propertySorting: readonly SortOption[] = frozen<Named>([
  { id: wordFor('relevance'), title: 'filter.relevance' },
  { id: wordFor('newest'), title: 'filter.newest' },
  { id: wordFor('lowestPrice'), title: 'filter.lowestPrice' },
  { id: wordFor('highestPrice'), title: 'filter.highestPrice' },
  { id: wordFor('largestSize'), title: 'filter.largestSize' },
]);
export const PROPERTY_SORT_BY = propertySorting[0] as SortOption;

/** What the plots of a land subdivision plan are for. */
export const muhakatatPropertyTypeData: Options = frozen(
  propertyCategory.map(({ id, title }) => ({ id, propertyTitle: title, selected: false })),
);
export const muhakatatPropertySorting = propertySorting;

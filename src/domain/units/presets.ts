import {
  chooseOnly,
  endsWithin,
  getDefaultPrice,
  type Options,
  type Range,
  typesOf,
  wholeRange,
} from '#/domain/search/filters';
import {
  bathroomsData,
  bedroomsData,
  furnishingsData,
  muhakatatPropertyTypeData,
  propertySizeData,
  propertyStatusData,
} from '#/domain/search/filterTables';
import { same } from '#/services/formats';
import type { ChildFilter } from './childFilter';

/** What the controls of a filter form show. */
export type RangePresets = { preloadSize: Range; preloadPrice: Range; showAvailableOnly?: boolean };
export type PlotPresets = RangePresets & { tempPurposeData: Options };
export type UnitPresets = RangePresets & {
  tempProStatusData: Options;
  tempProTypeData: Options;
  tempFurnishingsData: Options;
  tempBedroomsData: Options;
  tempBathroomsData: Options;
  sort?: string;
};

function rangePresets({ priceRange, propertySizeRange, propertyFor, showAvailableOnly }: ChildFilter) {
  const ends = ([min, max]: readonly number[] = [], whole: Range) => endsWithin({ min, max }, whole);
  return {
    preloadPrice: ends(priceRange, getDefaultPrice(propertyFor)),
    preloadSize: ends(propertySizeRange, wholeRange(propertySizeData)),
    showAvailableOnly,
  };
}

export const plotPresets = (filter: ChildFilter): PlotPresets => ({
  ...rangePresets(filter),
  tempPurposeData: chooseOnly(muhakatatPropertyTypeData, [filter.type].flat()),
});

export const unitPresets = (filter: ChildFilter): UnitPresets => ({
  ...rangePresets(filter),
  tempProStatusData: chooseOnly(propertyStatusData, [filter.propertyFor]),
  tempProTypeData: chooseOnly(
    typesOf(String(filter.type)).filter(
      ({ id, projectOnly }) => projectOnly || filter.propertyTypeData?.some(chosen => same(chosen, id)),
    ),
    filter.propertyTypeData,
  ),
  tempFurnishingsData: chooseOnly(furnishingsData, [filter.furnishingTypeId]),
  tempBedroomsData: chooseOnly(bedroomsData, filter.bedroomsCount),
  tempBathroomsData: chooseOnly(bathroomsData, filter.bathroomsCount),
});

type Presets = UnitPresets & PlotPresets;

const idsOf = (options: Options) => options.flatMap(({ id, selected }) => (selected ? (id ?? []) : []));

const FIELDS: { [Name in keyof Presets]-?: (value: Presets[Name]) => ChildFilter } = {
  showAvailableOnly: showAvailableOnly => ({ showAvailableOnly }),
  sort: sort => ({ sort }),
  preloadSize: propertySizeRange => ({ propertySizeRange }),
  preloadPrice: priceRange => ({ priceRange }),
  tempPurposeData: options => ({ type: idsOf(options) }),
  tempProStatusData: options => ({ propertyFor: idsOf(options)[0]?.toString() }),
  tempProTypeData: options => ({ propertyTypeData: idsOf(options) }),
  tempFurnishingsData: options => ({ furnishingTypeId: idsOf(options)[0] }),
  tempBedroomsData: options => ({ bedroomsCount: idsOf(options) }),
  tempBathroomsData: options => ({ bathroomsCount: idsOf(options) }),
};

/** The filter fields that these presets stand for. */
export const fieldsOf = (presets: Partial<Presets>): ChildFilter =>
  Object.assign(
    {},
    ...Object.entries(presets).map(([name, value]) => FIELDS[name as keyof Presets](value as never)),
  );

import { getDefaultPrice, wholeRange } from '#/domain/search/filters';
import { propertySizeData } from '#/domain/search/filterTables';
import {
  type ChildFilter,
  calculatePropertyCount,
  clearedPlotFilter,
  isFilterPageApplied,
  listBody,
} from './childFilter';

const [buy, rent, sizes] = [getDefaultPrice('sale'), getDefaultPrice('rent'), wholeRange(propertySizeData)];

test.each<[ChildFilter, number[]]>([
  [{ propertyFor: '', priceRange: [] }, buy],
  [{ propertyFor: 'rent' }, rent],
  [{ priceRange: [0, 500_000] }, [0, 500_000]],
])('%j is sent with the prices %j', (filter, [min, max]) => {
  expect(listBody(filter, false)).toMatchObject({
    includeProperties: false,
    priceRange: [{ min, max }],
    propertySizeRange: [{ min: sizes[0], max: sizes[1] }],
  });
});

test.each<[ChildFilter, number]>([
  [clearedPlotFilter, 0],
  [{ priceRange: buy, propertySizeRange: sizes, showAvailableOnly: false }, 0],
  [{ type: ['commercial'], propertySizeRange: [0, 600] }, 2],
])('the plot filter %j sets %i groups', (filter, count) =>
  expect(calculatePropertyCount(filter)).toBe(count),
);

test.each<[ChildFilter, boolean]>([
  [{ propertyFor: 'rent', priceRange: rent, showAvailableOnly: true, sort: 'newest' }, false],
  [{ propertyFor: 'sale', priceRange: rent }, true],
  [{ bedroomsCount: [0] }, true],
  [{ type: 'commercial', parkingCount: '1' }, true],
  [{ type: 'residential', parkingCount: '1' }, false],
])('the unit filter %j lights the chip: %s', (filter, isLit) =>
  expect(isFilterPageApplied(filter)).toBe(isLit),
);

import { axisOf, createChartData, getRoiData, kFormatter } from './forecast';

test('the lines run year by year, in whole riyals, with a tick at the start of each year', () => {
  const { cityGraphData, districtGraphData } = createChartData({
    predictions: [
      { forecast_year: 2027, property_value: [{ sqm: 10.1 }, { sqm: 12 }], district_value: [{ sqm: 9 }] },
      { forecast_year: 2028, property_value: [{ sqm: 13 }] },
    ],
  });
  expect(cityGraphData.map(Object.values)).toEqual([
    [11, 2027, true],
    [12, 2027, false],
    [13, 2028, true],
  ]);
  expect(districtGraphData).toHaveLength(1);
});

test.each([
  { step_size: [0, 2000, 4000, 6000], value: 7000, labels: '0 2K 4K 6K 8K' },
  { step_size: [0, 500, 1000], value: 1200, labels: '0 500 1K 1.5K' },
  { step_size: [0, 500], value: 7000, labels: '0 2K 4K 6K 8K' },
  { step_size: undefined, value: 1100, labels: '0 300 600 900 1.2K' },
  { step_size: undefined, value: 3_300_000, labels: '0 900K 1.8M 2.7M 3.6M' },
])('steps $step_size under a line up to $value', ({ step_size, value, labels }) => {
  const axis = axisOf({ step_size }, [{ value, showXAxisIndex: true }]);
  expect(axis.map(kFormatter).join(' ')).toBe(labels);
});

test.each([
  [12, true, '12'],
  [12.34, true, '12.3'],
  [0.04, true, '0'],
  [-3, false, '0'],
  [undefined, false, '0'],
])('a return of %p', (roi, isROI, roiValue) => expect(getRoiData({ roi })).toEqual({ isROI, roiValue }));

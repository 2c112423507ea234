import { oneDecimal } from '#/services/formats';
import { isRTL, strings } from '#/services/texts';
import type { PriceChart } from './detailRecord';
import type { Id } from './listingRecord';

export type ChartPoint = {
  /** Riyals per square metre. */
  value: number;
  thisYear?: Id;
  /** The first point of its year, where the x axis has a tick and a label. */
  showXAxisIndex: boolean;
};

/** The forecast's two lines. Despite its name, `cityGraphData` is the line of the property itself. */
export function createChartData({ predictions = [] }: PriceChart) {
  const line = (field: 'property_value' | 'district_value') =>
    predictions.flatMap(({ forecast_year, [field]: values = [] }) =>
      values.map(
        ({ sqm }, index): ChartPoint => ({
          value: Math.ceil(Number(sqm) || 0),
          thisYear: forecast_year,
          showXAxisIndex: index === 0,
        }),
      ),
    );
  return { cityGraphData: line('property_value'), districtGraphData: line('district_value') };
}

/** The values of the y axis, from 0. Its step is the response's, unless that is missing or the lines would not fit. */
export function axisOf({ step_size: steps = [] }: PriceChart, points: readonly ChartPoint[]) {
  const highest = Math.max(1, ...points.map(({ value }) => value));
  const given = Number(steps[1]) - Number(steps[0]);
  const fits = given * steps.length >= highest;
  const sections = fits ? steps.length : 4;
  const round = 10 ** Math.floor(Math.log10(Math.max(highest / sections, 1)));
  const step = fits ? given : Math.ceil(highest / sections / round) * round;
  return Array.from({ length: sections + 1 }, (_, index) => index * step);
}

/** The return on investment, which is shown only when it is above 0. */
export function getRoiData({ roi = 0 }: PriceChart) {
  return roi > 0 ? { isROI: true, roiValue: oneDecimal(roi) } : { isROI: false, roiValue: '0' };
}

/** The text of the return-on-investment tag. */
export function roiLabel(value: Id) {
  const [roi, years] = [strings('propertyDetail.roi'), strings('propertyDetail.fiveYear')];
  return isRTL() ? `${roi} ${value}% - ${years}` : `${years} ${roi} ${value}%`;
}

/** An axis label, which has little room: 999, 1.5K, 2K, 3.3M. */
export function kFormatter(value: number) {
  const size = Math.abs(value);
  if (size >= 1e6) return `${oneDecimal(value / 1e6)}M`;
  return size > 999 ? `${oneDecimal(value / 1000)}K` : String(value);
}

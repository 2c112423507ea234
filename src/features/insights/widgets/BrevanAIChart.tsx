/*
 * Draws the forecast card: the unit and a tag for the return, a chart with two lines, and a legend
 * with today's values. The points, the axis and the return are worked out from `chart` on each
 * render. The only thing kept between renders is a timer, which every report from the chart's
 * pointer starts afresh, so that `onExplored` runs once the user has stopped.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { PriceChart } from '#/domain/listing/detailRecord';
import { axisOf, createChartData, getRoiData, roiLabel } from '#/domain/listing/forecast';
import { withThousands } from '#/services/figures';
import { oneDecimal } from '#/services/formats';
import { strings } from '#/services/texts';
import { INSIGHT_CARD } from './card';
import { LineChart } from './LineChart';

type ChartProps = {
  chart: PriceChart;
  selectedDistrict?: string;
  /** Called once, a minute after the user last moved the pointer, even if the chart has closed by then. */
  onExplored?: () => void;
};

/**
 * In milliseconds.
 */
const EXPLORED_DELAY = 60_000;
/**
 * Each colour is used for a line and for its entry in the legend, so the two always match.
 */
const PROPERTY = tone.accent;
const DISTRICT = tone.amber;

/** The forecast of the price per square metre: this property against its district. */
export function BrevanAIChart({ chart, selectedDistrict = '', onExplored }: ChartProps) {
  // A ref, because the timer must outlast a render and changing it should not cause one.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // `cityGraphData` is this property's line, whatever its name suggests: it is drawn in the
  // property's colour, and its ticks label the chart.
  const { cityGraphData, districtGraphData } = createChartData(chart);
  const { isROI, roiValue } = getRoiData(chart);
  const unit = strings('propertyDetail.SarPerSqmSpace');
  // Moves at 0 s and at 40 s give one call, at 100 s, because the second move clears the first
  // timer. The callback used is the one from the render that the last move belonged to. The timer
  // is deliberately not cleared on unmount, since the call is due even after the chart has closed.
  const onPoint = () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => onExplored?.(), EXPLORED_DELAY);
  };
  // Without points for the property the chart is left out, even if the district has some; the head
  // and the legend stay. The axis is computed from both sets of points together, so that the two
  // lines share one scale.
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Text style={styles.caption}>{unit}</Text>
        {isROI ? <PropertyRoiTag roiValue={roiValue} /> : null}
      </View>
      {cityGraphData.length ? (
        <LineChart
          label={strings('propertyInsights.propertyForeCast')}
          unit={unit}
          axis={axisOf(chart, [...cityGraphData, ...districtGraphData])}
          ticks={cityGraphData}
          lines={[
            { colour: DISTRICT, points: districtGraphData },
            { colour: PROPERTY, points: cityGraphData },
          ]}
          onPoint={onPoint}
        />
      ) : null}
      <View style={styles.legend}>
        <PropertyTagHint
          colour={PROPERTY}
          title={strings('propertyDetail.thisProperty')}
          avgSqm={chart.current_sqm}
          unit={unit}
        />
        <PropertyTagHint
          colour={DISTRICT}
          title={`${strings('propertyDetail.avgIn')} ${selectedDistrict}`}
          avgSqm={chart.avg_sqm}
          unit={strings('propertyDetail.sarPerSqmListings')}
        />
      </View>
    </View>
  );
}

/**
 * Rendered only when `getRoiData` reports a return, so `roiValue` needs no check here.
 */
const PropertyRoiTag = ({ roiValue }: { roiValue: string }) => (
  <View style={styles.roi}>
    <Text style={styles.roiText}>{roiLabel(roiValue)}</Text>
    <Picture source={ICONOGRAPHY.TREND} size={14} tint={tone.green} mirror="rtl" />
  </View>
);

/**
 * `avgSqm` may be missing. The entry is then left out, as it is for 0. The conditional below ends
 * in null for this reason: with `&&`, a 0 would be rendered as bare text outside a `Text`, which
 * React Native does not allow.
 */
type TagProps = { colour: string; title: string; avgSqm?: number; unit: string };

/** A line's name and today's value. */
const PropertyTagHint = ({ colour, title, avgSqm, unit }: TagProps) =>
  avgSqm ? (
    <View style={styles.tag}>
      <View style={[styles.swatch, { backgroundColor: colour }]} />
      <View style={styles.tagLines}>
        <Text numberOfLines={1} style={styles.tagTitle}>
          {title}
        </Text>
        <Text numberOfLines={1} style={styles.caption}>
          {`${withThousands(oneDecimal(avgSqm))} ${unit}`}
        </Text>
      </View>
    </View>
  ) : null;

/**
 * The legend's entries wrap onto a second row when they do not fit side by side. `maxWidth` and
 * `flexShrink` keep a long district name inside the card, where it is cut to one line.
 */
const styles = StyleSheet.create({
  card: { ...INSIGHT_CARD, gap: 12, padding: 12 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  caption: { ...fontSize.fontSizeSmall(), color: tone.quiet },
  roi: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: 14,
    backgroundColor: tone.greenTint,
  },
  roiText: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeSmall(), color: tone.greenDeep },
  legend: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 24, rowGap: 8 },
  tag: { flexDirection: 'row', gap: 6, maxWidth: '100%' },
  swatch: { width: 12, height: 12, marginTop: 4, borderRadius: 3 },
  tagLines: { flexShrink: 1 },
  tagTitle: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeSmallRegular() },
});

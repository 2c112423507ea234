/*
 * Draws value lines over a shared row of years as SVG paths, with text views for the axis labels
 * and a tooltip at the point last touched. The drawing waits until layout has reported a width,
 * since the horizontal positions derive from it. These come in two forms: startOf measures from
 * the reading edge and places styled views, while xOf mirrors it for SVG in right-to-left
 * languages. A gesture goes the opposite way, from a physical x to the nearest tick's index, which
 * is stored before the parent is told.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Svg, { Path } from 'react-native-svg';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { type ChartPoint, kFormatter } from '#/domain/listing/forecast';
import { isRTL } from '#/platform/direction';
import { withThousands } from '#/services/figures';

type LineChartProps = {
  label: string;
  unit: string;
  /** The values of the y axis, from 0. */
  axis: readonly number[];
  /** The points that give the x axis its places and years. */
  ticks: readonly ChartPoint[];
  /**
   * `colour` is also the React key in the drawing and the tooltip, so two lines must not share
   * one. Points are matched to ticks by index, not by year.
   */
  lines: readonly { colour: string; points: readonly ChartPoint[] }[];
  /** The pointer shows a point. */
  onPoint: () => void;
};

/** Lines over years, which run in the reading direction. A tap or a drag shows the values at a point. */
export function LineChart({ label, unit, axis, ticks, lines, onPoint }: LineChartProps) {
  const [width, setWidth] = useState(0);
  // Undefined until the first touch; lifting the finger does not clear it, so the tooltip stays.
  const [pointed, setPointed] = useState<number>();
  const last = ticks.length - 1;
  // A width of 358 with five ticks gives (358 - 40 - 18) / 4 = 75. The lower limit of 1 avoids
  // dividing by zero when there is a single tick.
  const spacing = (width - AXIS - END) / Math.max(last, 1);
  const startOf = (index: number) => AXIS + index * spacing;
  /** Drawings and gestures count from the left in both languages. */
  const flip = (x: number) => (isRTL() ? width - x : x);
  // With that spacing, tick 2 starts at 190; right to left its x is 358 - 190 = 168.
  const xOf = (index: number) => flip(startOf(index));
  // SVG's y grows downwards, so the value is inverted: on an axis ending at 200, 50 lies at 10 +
  // 160 * 0.75 = 130. The fallback to 1 covers an empty axis or one that ends at 0.
  const yOf = (value: number) => TOP + PLOT * (1 - value / (axis.at(-1) || 1));

  // With a spacing of 75, an x of 330 read left to right gives 3.87, hence tick 4. Clamping brings
  // touches on the axis labels or beyond the last tick back to an end. During a drag onPoint runs
  // on each update, even if the index stays the same.
  const point = ({ x }: { x: number }) => {
    setPointed(Math.min(Math.max(Math.round((flip(x) - AXIS) / spacing), 0), last));
    onPoint();
  };
  // The callbacks set React state, so they must run on the JS thread. The pan starts after 4
  // points sideways and fails after 12 up or down, which leaves vertical scrolling to the page.
  const gesture = Gesture.Race(
    Gesture.Pan().runOnJS(true).activeOffsetX([-4, 4]).failOffsetY([-12, 12]).onUpdate(point),
    Gesture.Tap().runOnJS(true).onStart(point),
  );

  // The original index is kept because places are counted over all ticks, not only over the
  // labelled ones.
  const years = ticks.flatMap(({ showXAxisIndex, thisYear }, index) =>
    showXAxisIndex ? { index, thisYear } : [],
  );
  const rules = axis.map(value => `M${flip(AXIS)} ${yOf(value)}H${flip(width)}`).join('');
  // Runs down the y axis, along the zero line to the far edge, then adds a 6-point mark below each
  // labelled year.
  const axes = `M${xOf(0)} ${TOP}V${yOf(0)}H${flip(width)}${years.map(({ index }) => `M${xOf(index)} ${yOf(0)}v6`).join('')}`;
  // Points beyond the last tick are cut off, as they would be drawn outside the plot; a shorter
  // line simply ends early.
  const pathOf = (points: readonly ChartPoint[]) =>
    points
      .slice(0, ticks.length)
      .map(({ value }, index) => `${index ? 'L' : 'M'}${xOf(index)} ${yOf(value)}`)
      .join('');
  /** After the pointer where there is room, else before it. */
  const tipStart = (at: number) => (at + 8 + TIP <= width ? at + 8 : Math.max(at - 8 - TIP, 0));

  // In the tooltip a line without a point at that index, or with the value 0, keeps its dot but
  // shows no figure.
  return (
    <GestureDetector gesture={gesture} touchAction="pan-y">
      <View
        testID="forecastChart"
        role="figure"
        aria-label={label}
        style={styles.chart}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      >
        {width ? (
          <>
            <Svg width={width} height={HEIGHT} fill="none">
              <Path d={rules} stroke={tone.mist} />
              <Path d={axes} stroke={tone.edge} />
              {lines.map(({ colour, points }) => (
                <Path
                  key={colour}
                  d={pathOf(points)}
                  stroke={colour}
                  strokeWidth={2.5}
                  strokeLinecap="round"
                />
              ))}
              {pointed === undefined ? null : (
                <Path d={`M${xOf(pointed)} ${TOP}v${PLOT}`} stroke={tone.faint} />
              )}
            </Svg>
            {axis.map(value => (
              <Text key={value} style={[styles.label, styles.value, { top: yOf(value) - 10 }]}>
                {kFormatter(value)}
              </Text>
            ))}
            {years.map(({ index, thisYear }) => (
              <Text key={index} style={[styles.label, styles.year, { start: startOf(index) - END }]}>
                {String(thisYear ?? '')}
              </Text>
            ))}
          </>
        ) : null}
        {pointed === undefined ? null : (
          <View testID="forecastTooltip" style={[styles.tip, { start: tipStart(startOf(pointed)) }]}>
            {lines.map(({ colour, points: { [pointed]: { value = 0 } = {} } }) => (
              <View key={colour} style={styles.tipRow}>
                <View style={[styles.dot, { backgroundColor: colour }]} />
                {value ? <Text style={styles.tipText}>{`${withThousands(value)} ${unit}`}</Text> : null}
              </View>
            ))}
          </View>
        )}
      </View>
    </GestureDetector>
  );
}

/** The room around the plot: for the y axis's labels, half a year's label, and half the highest label. */
const AXIS = 40;
const END = 18;
/**
 * Half the labels' line height of 20, matching the 10 subtracted from yOf, so the highest label
 * starts at the chart's top edge.
 */
const TOP = 10;
const PLOT = 160;
const HEIGHT = TOP + PLOT + 28;
/**
 * At a width of 358 a tick at 265 has no room after it, 265 + 8 + 128 = 401, so the tooltip starts
 * at 265 - 8 - 128 = 129.
 */
const TIP = 128;

const styles = StyleSheet.create({
  chart: { height: HEIGHT },
  label: { ...fontSize.fontSizeSmall(), position: 'absolute', lineHeight: 20, color: tone.quiet },
  value: { start: 0, width: AXIS - 6, textAlign: 'right' },
  year: { bottom: 0, width: 2 * END, textAlign: 'center' },
  tip: {
    position: 'absolute',
    bottom: 36,
    width: TIP,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: 8,
    backgroundColor: tone.ink,
  },
  tipRow: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 20 },
  dot: { width: 10, height: 10, borderRadius: 5, borderWidth: 1, borderColor: tone.white },
  tipText: { ...fontSize.fontSizeSmall(), color: tone.white },
});

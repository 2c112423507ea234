import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { Live } from '#/components/notices/Live';
import { Canvas } from '#/components/pictures/Canvas';
import { tone } from '#/components/theme/colors';
import { fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import {
  bandOf,
  calculateLabelFromValue,
  limitValue,
  MOST_AFFORDABLE_MARK,
  NOT_AFFORDABLE_MARK,
} from '#/domain/money/affordability';
import { isRTL } from '#/platform/direction';
import { Circle, Path } from '#/platform/svg';
import { strings } from '#/services/texts';

const SIZE = 200;
const CENTRE = SIZE / 2;
const RADIUS = 88;
/** The needle's angle at 0, clockwise from upright: the easy end is on the right, and in Arabic on the left. */
const START = isRTL() ? -90 : 90;

const INKS = { easy: tone.green, medium: tone.gold, hard: tone.red };
/** One entry for each tenth of the dial, so that a label's colour agrees with its band. */
const LABELS = Array.from({ length: 11 }, (_, tenth) => ({ labelColor: INKS[bandOf(tenth * 10)] }));

function pointAt(percent: number) {
  const angle = (START * (1 - percent / 50) * Math.PI) / 180;
  return `${CENTRE + RADIUS * Math.sin(angle)} ${CENTRE - RADIUS * Math.cos(angle)}`;
}
const arc = (from: number, to: number) =>
  `M${pointAt(from)}A${RADIUS} ${RADIUS} 0 0 ${START > 0 ? 0 : 1} ${pointAt(to)}`;
const BANDS = [
  { d: arc(0, MOST_AFFORDABLE_MARK), stroke: tone.greenSoft },
  { d: arc(MOST_AFFORDABLE_MARK + 0.5, NOT_AFFORDABLE_MARK + 1), stroke: tone.amber },
  { d: arc(NOT_AFFORDABLE_MARK + 1.5, 100), stroke: tone.redSoft },
];

/** The affordability gauge for a percentage. Without a value the needle stands upright and there is no label. */
export function Speedometer({ value }: { value?: number }) {
  const rest = limitValue(value ?? 50, 0, 100);
  const { name, labelColor } = calculateLabelFromValue(rest, LABELS, 0, 100);
  const needle = useSharedValue(50);
  useEffect(() => needle.set(withTiming(rest, { duration: 500, easing: Easing.linear })), [rest, needle]);
  const turn = useAnimatedStyle(() => ({ transform: [{ rotate: `${START * (1 - needle.get() / 50)}deg` }] }));

  return (
    <View style={styles.gauge}>
      <View aria-hidden style={styles.dial}>
        <Canvas width={SIZE} height={SIZE}>
          {BANDS.map(band => (
            <Path key={band.stroke} {...band} fill="none" strokeWidth={18} />
          ))}
        </Canvas>
        <Animated.View style={[styles.needle, turn]}>
          <Canvas width={SIZE} height={SIZE}>
            <Path d={`M${CENTRE - 4} ${CENTRE}l4 -74l4 74z`} fill={tone.ink} />
            <Circle cx={CENTRE} cy={CENTRE} r={7} fill={tone.white} stroke={tone.ink} strokeWidth={4} />
          </Canvas>
        </Animated.View>
      </View>
      <Live says={value === undefined ? undefined : strings(name)} style={styles.foot}>
        {value === undefined ? null : (
          <Text style={[styles.label, { color: labelColor, borderColor: labelColor }]}>{strings(name)}</Text>
        )}
      </Live>
    </View>
  );
}

const styles = StyleSheet.create({
  gauge: { alignItems: 'center', gap: 8, marginTop: 12 },
  dial: { width: SIZE, height: CENTRE + 10, overflow: 'hidden' },
  needle: { position: 'absolute', top: 0, start: 0, width: SIZE, height: SIZE },
  foot: { height: 30, justifyContent: 'center' },
  label: {
    ...fonts.fontFamilyBold(),
    paddingHorizontal: 16,
    paddingVertical: 3,
    borderWidth: 1,
    borderRadius: 15,
  },
});

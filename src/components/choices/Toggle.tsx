import { type ColorValue, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { Touch, type TouchProps } from '#/components/buttons/Touch';
import { tone } from '#/components/theme/colors';
import { isRTL } from '#/platform/direction';
import { testIds } from '#/services/names/testIds';

type Look = {
  value?: boolean;
  trackColor?: { false?: ColorValue; true?: ColorValue };
  thumbColor?: ColorValue;
  switchStyle?: StyleProp<ViewStyle>;
};

export function Knob({ value, trackColor, thumbColor = tone.white, switchStyle }: Look) {
  const moving = { transitionDuration: useReducedMotion() ? 0 : 150 };
  const track = value ? (trackColor?.true ?? tone.accent) : (trackColor?.false ?? tone.edge);
  return (
    <Animated.View style={[styles.track, moving, { backgroundColor: track }, switchStyle]}>
      <Animated.View
        style={[
          styles.knob,
          moving,
          { backgroundColor: thumbColor, transform: [{ translateX: value ? TRAVEL : 0 }] },
        ]}
      />
    </Animated.View>
  );
}

export type ToggleProps = Omit<TouchProps, 'onPress'> &
  Omit<Look, 'switchStyle'> & { onValueChange?: (value: boolean) => void };

/** A controlled switch. */
export const Toggle = ({
  value = false,
  onValueChange,
  trackColor,
  thumbColor,
  style,
  ...rest
}: ToggleProps) => (
  <Touch
    role="switch"
    testID={testIds.toggle}
    aria-checked={value}
    fade={0.8}
    {...rest}
    onPress={() => onValueChange?.(!value)}
    style={style}
  >
    <Knob value={value} trackColor={trackColor} thumbColor={thumbColor} />
  </Touch>
);

const KNOB = 22;
const TRAVEL = isRTL() ? -18 : 18;

const styles = StyleSheet.create({
  track: {
    width: KNOB + 22,
    height: KNOB + 4,
    padding: 2,
    borderRadius: KNOB / 2 + 2,
    transitionProperty: 'backgroundColor',
  },
  knob: {
    width: KNOB,
    height: KNOB,
    borderRadius: KNOB / 2,
    boxShadow: '0 1px 3px rgba(22, 26, 51, 0.25)',
    transitionProperty: 'transform',
  },
});

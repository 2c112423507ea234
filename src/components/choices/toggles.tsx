import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { Touch, type TouchProps } from '#/components/buttons/Touch';
import { COLOR_SECONDARY, COLOR_WHITE, GREY_200, tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { isRTL } from '#/platform/direction';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';

type Look = {
  value?: boolean;
  trackColor?: { false?: ColorValue; true?: ColorValue };
  thumbColor?: ColorValue;
  switchStyle?: StyleProp<ViewStyle>;
};

function Knob({ value, trackColor, thumbColor = COLOR_WHITE, switchStyle }: Look) {
  const moving = { transitionDuration: useReducedMotion() ? 0 : 150 };
  const track = value ? (trackColor?.true ?? COLOR_SECONDARY) : (trackColor?.false ?? GREY_200);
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

/** The switch of the app; whoever holds the value gives the next one. */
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

export type SwitchButtonProps = {
  title?: string;
  /** "left" puts the title before the switch; only then a second line shows. */
  textPosition?: 'left' | 'right';
  isSwitchToggle?: boolean;
  setIsSwitchToggle?: (flip: (value: boolean) => boolean) => void;
  returnedValue?: (value: boolean) => void;
  isSubtitleRequired?: boolean;
  subTitle?: string;
  subTitleStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  switchStyle?: StyleProp<ViewStyle>;
};

/** A switch with its title; a press on either flips it. */
export function SwitchButton({
  title = strings('detailCarousal.verifiedProperties'),
  textPosition = 'right',
  isSwitchToggle = false,
  setIsSwitchToggle,
  returnedValue,
  isSubtitleRequired = false,
  subTitle,
  subTitleStyle,
  textStyle,
  containerStyle,
  switchStyle,
}: SwitchButtonProps) {
  const isFirst = textPosition === 'left';
  return (
    <Touch
      role="switch"
      testID={testIds.toggle}
      aria-checked={isSwitchToggle}
      aria-label={title}
      fade={0.8}
      onPress={() => {
        setIsSwitchToggle?.(value => !value);
        returnedValue?.(!isSwitchToggle);
      }}
      style={[styles.row, !isFirst && styles.reversed, containerStyle]}
    >
      <View style={isFirst && styles.texts}>
        <Text style={[styles.title, textStyle]}>{title}</Text>
        {isFirst && isSubtitleRequired ? (
          <Text style={[styles.subTitle, subTitleStyle]}>{subTitle}</Text>
        ) : null}
      </View>
      <Knob value={isSwitchToggle} switchStyle={switchStyle} />
    </Touch>
  );
}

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
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 44,
  },
  reversed: { flexDirection: 'row-reverse', justifyContent: 'flex-end' },
  texts: { flexShrink: 1 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeRegular(), color: tone.ink },
  subTitle: { ...fontSize.fontSizeSmall(), color: tone.quiet },
});

import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Touch } from '#/components/buttons/Touch';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';
import { Knob } from './Toggle';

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

const styles = StyleSheet.create({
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

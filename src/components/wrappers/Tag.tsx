import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { strings } from '#/services/texts';
import { ICONOGRAPHY } from '../assets/iconography';
import { Touch } from '../buttons/Touch';
import { Glyph } from '../pictures/Glyph';
import { fontSize, fonts } from '../theme/theme';
import { Text } from '../words/Text';
import { COLOR_BLACK, COLOR_BLUE_400, COLOR_SECONDARY, COLOR_WHITE } from './colors';

export type TagProps = {
  title?: string;
  /** A project's tag, with a glyph and a text of its own. */
  isComp?: boolean;
  onTagPress?: () => void;
  disabled?: boolean;
  textStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
};

/** A word about a listing; it can be pressed when there is somewhere to go. */
export const Tag = ({ title = 'tag', isComp, onTagPress, disabled, textStyle, containerStyle }: TagProps) => (
  <Touch onPress={onTagPress} disabled={disabled} style={[styles.tag, containerStyle]}>
    {isComp ? <Glyph name={ICONOGRAPHY.COMPOUND} size={16} color={COLOR_BLACK} /> : null}
    <Text style={[styles.text, isComp && styles.project, textStyle]}>
      {isComp ? strings('detailCarousal.compound') : title}
    </Text>
  </Touch>
);

const styles = StyleSheet.create({
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'flex-start',
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: 4,
    backgroundColor: COLOR_WHITE,
  },
  text: {
    ...fonts.fontFamilyBold(),
    ...fontSize.fontSizeRegular(),
    textAlign: 'center',
    textTransform: 'uppercase',
    color: COLOR_SECONDARY,
  },
  project: { color: COLOR_BLUE_400 },
});

import { StyleSheet } from 'react-native';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';

/** The styles that the payment pages share. */
export const looks = StyleSheet.create({
  heading: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge() },
  title: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeMedium(), flexShrink: 1 },
  amount: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeExtraXXLarge() },
  note: { ...fontSize.fontSizeRegular(), lineHeight: 21, color: tone.quiet },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  ends: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  list: { gap: 12 },
  box: { gap: 8, padding: 16, borderRadius: 16, backgroundColor: tone.page },
});

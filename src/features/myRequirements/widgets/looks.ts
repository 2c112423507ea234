import { StyleSheet } from 'react-native';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';

export const looks = StyleSheet.create({
  ground: { backgroundColor: tone.page },
  card: {
    gap: 12,
    padding: 16,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: tone.line,
    backgroundColor: tone.white,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  spread: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
  },
  lines: { gap: 6 },
  section: { gap: 12 },
  fill: { flex: 1 },
  shrink: { flexShrink: 1 },
  atEnd: { marginStart: 'auto' },
  centred: { textAlign: 'center' },
  sheet: { gap: 16, paddingTop: 0 },
  heading: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge() },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium() },
  note: { ...fontSize.fontSizeRegular(), color: tone.quiet },
  link: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeRegular(), color: tone.accent },
});

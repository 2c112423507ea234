/*
 * Draws a centred notice with one button, which calls `startAnew`. The component keeps no state
 * and uses no navigation itself, so it can stand where no navigator is mounted.
 */
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { startAnew } from '#/services/restart';
import { strings } from '#/services/texts';

/** Stands in place of all pages while the back end is under maintenance; only a new start leads away from it. */
export function MaintenanceError() {
  // `startAnew` is wrapped in a function of its own, so nothing that `Press` passes to `onPress`
  // reaches it as an argument.
  return (
    <View style={styles.page}>
      <View style={styles.circle}>
        <Glyph name={ICONOGRAPHY.ERROR} size={36} color={tone.accent} />
      </View>
      <Text style={styles.title} accessibilityRole="header">
        {strings('app.underMaintenance')}
      </Text>
      <Text style={styles.text}>{strings('app.underMaintenanceDes')}</Text>
      <Press look="filled" text={strings('app.retry')} style={styles.button} onPress={() => startAnew()} />
    </View>
  );
}

/**
 * The radius must stay half the side (44 of 88) for a circle. Margins add to the gap of 12, so 24
 * lies below the circle and above the button. The button stretches, because `alignItems` would
 * otherwise shrink it to its text.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    gap: 12,
    backgroundColor: tone.white,
  },
  circle: {
    width: 88,
    height: 88,
    borderRadius: 44,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tone.accentTint,
    marginBottom: 12,
  },
  title: {
    ...fontSize.fontSizeExtraXXLarge(),
    ...fonts.fontFamilySemiBold(),
    color: tone.ink,
    textAlign: 'center',
  },
  text: { ...fontSize.fontSizeMedium(), color: tone.quiet, textAlign: 'center', marginBottom: 12 },
  button: { alignSelf: 'stretch' },
});

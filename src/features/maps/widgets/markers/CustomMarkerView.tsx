/*
 * Draws a listing's price marker as a Callout whose colours come from pinLook. A premium project
 * gets the developer's logo stacked with the label; other kinds get the label with an optional
 * glyph.
 */
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Callout } from '#/components/map/Callout';
import { Glyph } from '#/components/pictures/Glyph';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { logoWidth, type PinProperties, type PinState, pinKind, pinLook } from './pinLook';

/** The price marker of one listing. */
export function CustomMarkerView({ pin, label, ...state }: PinState & { pin: PinProperties; label: string }) {
  // The glyph is taken out because it is drawn as a child, while the rest of the look is spread
  // onto Callout.
  const { glyph, ...look } = pinLook(pin, state);
  // The logo's width follows the label at 6 per character, but not below 64: 12 characters give
  // 72, and 10 give 64.
  if (pinKind(pin) === 'premiumProject')
    return (
      <Callout {...look} text={label} style={styles.withLogo}>
        <DeveloperLogo logo={pin.logo} width={logoWidth(label)} />
      </Callout>
    );
  return (
    <Callout {...look} text={label} style={styles.box}>
      {glyph ? <Glyph name={glyph} size={14} color={look.ink} style={styles.glyph} /> : null}
    </Callout>
  );
}

/**
 * Without a logo a placeholder of the same height, 20, stands in, so the marker does not change
 * height. It has its own width and ignores `width`.
 */
const DeveloperLogo = ({ logo, width }: { logo?: string; width: number }) =>
  logo ? (
    <Picture source={logo} fit="contain" style={{ width, height: 20 }} />
  ) : (
    <View style={styles.noLogo}>
      <Glyph name={ICONOGRAPHY.IMAGE} size={12} color={tone.quiet} />
    </View>
  );

const styles = StyleSheet.create({
  box: { minWidth: 56 },
  glyph: { marginEnd: 2 },
  withLogo: { minWidth: 64, flexDirection: 'column', gap: 0, paddingTop: 5 },
  noLogo: {
    width: 32,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: tone.page,
  },
});

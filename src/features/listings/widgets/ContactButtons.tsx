/*
 * Draws a row of contact buttons from a list of names. Names without an entry in the table of
 * texts and icons are dropped, and the rest keep the order in which the caller lists them. The
 * caller also supplies the handlers, so nothing here knows what a tap does.
 */
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { fontSize } from '#/components/theme/theme';
import type { ContactButton } from '#/domain/listing/contact';
import { strings, type TextKey } from '#/services/texts';

const BUTTONS = {
  whatsApp: { text: 'srp.whatsApp', icon: ICONOGRAPHY.WHATSAPP, look: 'green' },
  call: { text: 'srp.call', icon: ICONOGRAPHY.CALL, look: 'soft' },
  viewing: { text: 'bigGallery.scheduleViewing', icon: ICONOGRAPHY.SCHEDULE, look: 'soft' },
  interest: { text: 'propertyInfo.showInterestZozi', icon: undefined, look: 'soft' },
} as const satisfies { [B in ContactButton]?: { text: TextKey; icon?: string; look: string } };
type Shown = keyof typeof BUTTONS;
/** The looks of the one that stands out. */
const MAIN = { whatsApp: 'filledGreen', call: 'filled', viewing: 'filled', interest: 'filled' } as const;

type ContactButtonsProps = {
  buttons: readonly ContactButton[];
  /** Glyphs alone, where a price stands beside them. */
  isBare?: boolean;
  main?: ContactButton;
  onPress: { [B in Shown]?: () => void };
};

/**
 * Narrows the type as well as filtering: a name without an entry would give undefined in the loop,
 * and taking `text` out of that throws.
 */
const isShown = (button: ContactButton): button is Shown => Object.hasOwn(BUTTONS, button);

/** The ways to an advertiser. They share the width, or stand small beside something else. */
export const ContactButtons = ({ buttons, isBare, main, onPress }: ContactButtonsProps) => (
  <View style={[styles.row, (!isBare || buttons[0] === 'interest') && styles.wide]}>
    {buttons.filter(isShown).map(button => {
      const { text, icon, look } = BUTTONS[button];
      // Needs an icon as well as `isBare`. With `isBare`, 'call' shrinks to a 44-wide glyph and
      // keeps its words as the label, while 'interest' has no icon and keeps its text, which is
      // why the row stays wide when 'interest' comes first.
      const isGlyph = isBare && icon;
      return (
        <Press
          key={button}
          look={button === main ? MAIN[button] : look}
          isLarge={!isGlyph}
          icon={icon}
          aria-label={strings(text)}
          text={isGlyph ? undefined : strings(text)}
          onPress={onPress[button]}
          textStyle={styles.text}
          style={isGlyph ? styles.glyph : styles.button}
        />
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  wide: { flex: 1 },
  button: { flex: 1, minHeight: 44, paddingHorizontal: 8 },
  glyph: { width: 44, minHeight: 40, paddingHorizontal: 0 },
  text: fontSize.fontSizeRegular(),
});

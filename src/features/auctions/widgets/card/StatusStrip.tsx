/*
 * Draws the strip at the foot of an auction card, in one of two forms. The usual one takes its
 * words, icon and look from a ready-made badge and turns the look into a pair of colours; the
 * other is a fixed red notice for an auction being edited. Both are touchable and share one base
 * style, so the card keeps a similar foot when one replaces the other.
 */
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { StatusBadge } from '#/domain/auction/looks';
import { strings } from '#/services/texts';

/**
 * Each look has a tint for the ground and a stronger ink for icon, words and chevron. With
 * satisfies, a look added to StatusBadge but not here fails to compile, while the exact types of
 * the entries are kept.
 */
const LOOKS = {
  open: { ground: tone.accentTint, ink: tone.accent },
  over: { ground: tone.page, ink: tone.quiet },
  held: { ground: tone.goldTint, ink: tone.gold },
  won: { ground: tone.greenTint, ink: tone.green },
} satisfies Record<StatusBadge['look'], object>;

type StatusStripProps = {
  /**
   * Decides everything but the press: the strip works nothing out about the auction itself.
   */
  badge: StatusBadge;
  /** Without it there is nothing behind the strip. */
  onPress?: () => void;
};

/** The foot of an auction's card: what can be done, or what became of it. */
export function StatusStrip({ badge, onPress }: StatusStripProps) {
  // The chevron needs both showRightIcon and onPress, so a badge that asks for one shows none when
  // the strip has nothing to open.
  const { statusMessage, date, statusIconName, showRightIcon, look } = badge;
  const { ground, ink } = LOOKS[look];
  return (
    <Touch isLarge fade={0.7} onPress={onPress} style={[styles.strip, { backgroundColor: ground }]}>
      <Glyph name={statusIconName} size={16} color={ink} />
      <Text numberOfLines={2} style={[styles.text, { color: ink }]}>
        {statusMessage}
        {date ? ` ${date}` : null}
      </Text>
      {showRightIcon && onPress ? (
        <Picture source={ICONOGRAPHY.CHEVRONRIGHT} size={14} tint={ink} mirror="rtl" />
      ) : null}
    </Touch>
  );
}

/** Stands in its place while the seller changes the auction. */
export const AuctionEditOverlay = ({ onPress }: { onPress?: () => void }) => (
  <Touch isLarge fade={0.7} onPress={onPress} style={[styles.strip, styles.edited]}>
    <Glyph name={ICONOGRAPHY.INFORMATION_FILLED} size={18} color={tone.red} />
    <View style={styles.words}>
      <Text style={[styles.text, styles.title]}>{strings('auction.auctionUnavailable')}</Text>
      <Text style={styles.description}>{strings('auction.auctionUnavailableDes')}</Text>
    </View>
  </Touch>
);

/**
 * The edited style comes after strip in the array, so its start alignment and gap of 10 win over
 * the centring and gap of 8. The height of 46 is a minimum: two lines of text may make the strip
 * taller.
 */
const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 46,
    paddingHorizontal: 14,
    paddingVertical: 10,
  },
  text: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeRegular(), flexShrink: 1 },
  edited: { justifyContent: 'flex-start', gap: 10, backgroundColor: tone.redTint },
  words: { flex: 1, gap: 2 },
  title: { color: tone.red },
  description: { ...fontSize.fontSizeSmallRegular(), lineHeight: 18, color: tone.slate },
});

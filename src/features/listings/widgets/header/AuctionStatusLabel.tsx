import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Moving } from '#/components/assets/motion';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { bidderText, statusLook } from '#/domain/auction/looks';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';

const HUES = {
  green: { ground: tone.green, ink: tone.white },
  gold: { ground: tone.goldLine, ink: tone.ink },
  slate: { ground: tone.slate, ink: tone.white },
  night: { ground: tone.night, ink: tone.white },
};

type AuctionStatusLabelProps = {
  status?: string | null;
  /** Told beside a live auction's status. */
  bidderCount?: number;
  style?: StyleProp<ViewStyle>;
};

/** The status chip of an auction; an unknown status shows nothing. */
export function AuctionStatusLabel({
  status = consts.UPCOMING,
  bidderCount,
  style,
}: AuctionStatusLabelProps) {
  const look = statusLook(status);
  if (!look) return null;
  const { ground, ink } = HUES[look.hue];
  const bidders = status === consts.LIVE && bidderText(bidderCount);
  const text = [styles.text, { color: ink }];
  return (
    <View style={[styles.chip, { backgroundColor: ground }, style]}>
      {look.icon ? <Glyph name={look.icon} size={13} color={ink} /> : <Pulse />}
      <Text style={text}>{strings(look.text)}</Text>
      {bidders ? <View style={styles.line} /> : null}
      {bidders ? <Text style={text}>{bidders}</Text> : null}
    </View>
  );
}

/** What goes on right now. */
const Pulse = () => (
  <View style={styles.pulse}>
    <Moving move="spread" style={styles.ring} />
    <View style={styles.dot} />
  </View>
);

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 6,
    height: 24,
    paddingHorizontal: 10,
    borderRadius: 12,
  },
  text: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeSmall() },
  line: { width: 1, height: 12, backgroundColor: tone.white, opacity: 0.5 },
  pulse: { width: 14, height: 14, alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute', width: 14, height: 14, borderRadius: 7, backgroundColor: tone.white },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: tone.white },
});

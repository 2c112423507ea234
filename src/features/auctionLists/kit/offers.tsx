/*
 * Draws two promotional cards on one shared set of styles. Both are given all their words by the
 * caller and keep no state.
 */
import { StyleSheet, View } from 'react-native';
import { QuickBid, Special } from '#/components/assets/drawings';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';

/**
 * The two buttons are independent: `buttontitle` brings a plain filled one, `rightIcon` one with a
 * plus that takes its words from `buttonName`. With both set both appear, and with neither the
 * card is only its drawing and title.
 */
type AddPropertyProps = { title: string; buttontitle?: string; rightIcon?: boolean; buttonName?: string };

/** Invites an owner to bring a home to auction. */
export const AddProperty = ({ title, buttontitle, rightIcon, buttonName }: AddPropertyProps) => (
  <View style={styles.card}>
    <View style={styles.row}>
      <QuickBid />
      <Text style={styles.title}>{title}</Text>
    </View>
    {buttontitle ? <Press look="filled" text={buttontitle} /> : null}
    {rightIcon ? <Press look="filled" icon={ICONOGRAPHY.PLUS} text={buttonName} style={styles.add} /> : null}
  </View>
);

/**
 * All three texts are required, as the card always draws both of its rows.
 */
type BidOfferCardProps = { title: string; leftTitle: string; buttonName: string };

/** A special offer for bidders. */
export const BidOfferCard = ({ title, leftTitle, buttonName }: BidOfferCardProps) => (
  <View style={styles.card}>
    <View style={styles.row}>
      <Text style={styles.title}>{title}</Text>
      <Picture source={Special} mirror="rtl" />
    </View>
    <View style={styles.row}>
      <Text style={styles.note}>{leftTitle}</Text>
      <Press look="plain" text={buttonName} textStyle={styles.small} />
    </View>
  </View>
);

/**
 * The title and the note take the free width of their row, so long text wraps and leaves the
 * drawing or button its place at the end.
 */
const styles = StyleSheet.create({
  card: { gap: 16, padding: 16, borderRadius: 16, backgroundColor: tone.accentTint },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge(), flex: 1, color: tone.ink },
  add: { alignSelf: 'center' },
  note: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeRegular(), flex: 1, color: tone.accent },
  small: fontSize.fontSizeRegular(),
});

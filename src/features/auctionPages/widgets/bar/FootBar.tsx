import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { TimePair } from '#/domain/auction/auction';
import type { FootBar as Bar } from '#/domain/auction/bar';
import { CountdownComponent } from '#/features/auctions/widgets/CountdownComponent';
import { AuctionBottomWrapperSkeleton } from '#/features/auctions/widgets/detailPlaceholders';
import { device } from '#/platform/device';
import { useOnline } from '#/platform/life';
import { CutOff } from '../CutOff';

const STRIPS = {
  live: { ground: tone.green, ink: tone.white },
  upcoming: { ground: tone.goldTint, ink: tone.gold },
  closed: { ground: tone.mist, ink: tone.slate },
  cancelled: { ground: tone.slate, ink: tone.white },
};

type FootBarProps = {
  bar: Bar;
  /** The time that the strip counts. */
  pair: Partial<TimePair>;
  isBusy?: boolean;
  /** The user has pressed the button, and the server has not answered yet. */
  isWaiting?: boolean;
  onPress?: () => void;
};

/**
 * Draws every kind of bar at the foot of an auction's page. Without a connection, a placeholder replaces the drawing
 * alone: the component around it may be registering the user.
 */
export function FootBar({ bar, pair, isBusy, isWaiting, onPress }: FootBarProps) {
  const isOnline = useOnline();
  if (!isOnline) return <AuctionBottomWrapperSkeleton />;
  const { strip, notice, amounts, button, note } = bar;
  const { ground, ink } = STRIPS[strip.look];
  const stripText = [styles.stripText, { color: ink }];
  return (
    <View style={styles.bar}>
      <View style={[styles.strip, { backgroundColor: ground }]}>
        {strip.atZero ? (
          <CountdownComponent
            pair={pair}
            preText={strip.text}
            atZero={strip.atZero}
            textStyle={stripText}
            digitStyle={styles.digits}
          />
        ) : (
          <Text style={stripText}>{strip.text}</Text>
        )}
      </View>
      {notice ? (
        <View style={styles.notice}>
          <Glyph name={ICONOGRAPHY.TIMER_FLASH} size={16} color={tone.gold} />
          <Text style={styles.noticeText}>{notice}</Text>
        </View>
      ) : null}
      <View style={styles.body}>
        {strip.look === 'live' ? <CutOff /> : null}
        <BidInfoWidget amounts={amounts} />
        {button ? (
          <Press
            look="filled"
            text={button.text}
            disabled={!button.isActive || isBusy}
            busy={isWaiting}
            onPress={onPress}
            style={styles.button}
          />
        ) : null}
        {note ? <Text style={styles.note}>{note}</Text> : null}
      </View>
    </View>
  );
}

const BidInfoWidget = ({ amounts }: Pick<Bar, 'amounts'>) => (
  <View style={styles.amounts}>
    {amounts.map(({ label, amount, unit }, index) => (
      <View key={unit + label} style={index ? styles.second : styles.first}>
        {label ? <Text style={styles.label}>{label}</Text> : null}
        {/* The smaller amount has a line of the same height, so that both labels stand at one height. */}
        <Text style={styles.amount}>
          {index ? <Text style={styles.small}>{amount}</Text> : amount}{' '}
          <Text style={styles.unit}>{unit}</Text>
        </Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  bar: { backgroundColor: tone.white, borderTopWidth: 1, borderColor: tone.line },
  strip: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 32,
    // Leaves room for the round call button.
    paddingHorizontal: 76,
    paddingVertical: 4,
  },
  stripText: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeRegular(), textAlign: 'center' },
  digits: { ...fonts.fontFamilySemiBold(), fontVariant: ['tabular-nums'] },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 16,
    paddingTop: 8,
  },
  noticeText: { ...fontSize.fontSizeSmallRegular(), flexShrink: 1, color: tone.gold },
  body: {
    gap: 12,
    paddingHorizontal: 16,
    paddingTop: 12,
    paddingBottom: Math.max(device.insets.bottom, 12),
  },
  // Two long amounts stand one below the other.
  amounts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', columnGap: 12 },
  first: { flexGrow: 1 },
  second: { alignItems: 'flex-end', flexShrink: 1 },
  label: { ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
  amount: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeExtraXLarge() },
  small: fontSize.fontSizeLarge(),
  unit: { ...fonts.fontFamilyRegular(), ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
  button: { width: '100%' },
  note: { ...fontSize.fontSizeSmall(), marginTop: -4, textAlign: 'center', color: tone.quiet },
});

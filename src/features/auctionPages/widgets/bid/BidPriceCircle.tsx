import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { currentPrice, perSqm } from '#/domain/auction/bids';
import type { AuctionRecord, Bid } from '#/domain/auction/records';
import { amountText } from '#/domain/money/money';
import { useWindowWidth } from '#/platform/windowSize';
import { strings } from '#/services/texts';

type CircleProps = {
  auction: AuctionRecord;
  /** Whose the highest bid is; left out while that is not known. */
  bidder?: Bid['userId'];
  isMine?: boolean;
};

/** The price as it stands, in the middle of the bid screen. */
export function BidPriceCircle({ auction, bidder, isMine }: CircleProps) {
  const size = Math.min(useWindowWidth() * 0.6, 260);
  const price = currentPrice(auction);
  const amount = amountText(price);
  const each = perSqm(price, auction.landArea);
  const hasBid = Boolean(auction.highestBid);
  const marked = (name: string) => (isMine ? `${name} (${strings('auctionBid.you')})` : name);
  return (
    <View style={[styles.circle, { width: size, height: size, borderRadius: size / 2 }]}>
      {hasBid ? <Glyph name={ICONOGRAPHY.CROWN} size={20} color={tone.amber} /> : null}
      <Text style={styles.quiet}>{strings(hasBid ? 'auctionBid.highestBid' : 'auctionBid.startBid')}</Text>
      <Animated.View key={price} entering={FadeIn}>
        <Text style={[styles.price, amount.length > 9 && fontSize.fontSizeExtraXLarge()]}>
          {amount} <Text style={styles.unit}>{strings('app.currency')}</Text>
        </Text>
      </Animated.View>
      {each ? (
        <Text style={styles.quiet}>{`${amountText(each)} ${strings('auctionDetail.sarPerSqm')}`}</Text>
      ) : null}
      {hasBid && bidder ? (
        <View style={styles.bidder}>
          <Glyph name={ICONOGRAPHY.PROFILE_FILLED} size={12} color={tone.quiet} />
          <Text says={marked(strings('zaruva.bidder', { label: String(bidder) }))} style={styles.quiet}>
            {marked(String(bidder))}
          </Text>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderWidth: 6,
    borderColor: tone.accentSoft,
    backgroundColor: tone.white,
  },
  quiet: { ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
  price: { ...fonts.fontFamilyBold(), ...fontSize.fontSizeExtraXXXLarge(), textAlign: 'center' },
  unit: { ...fonts.fontFamilyRegular(), ...fontSize.fontSizeRegular(), color: tone.quiet },
  bidder: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});

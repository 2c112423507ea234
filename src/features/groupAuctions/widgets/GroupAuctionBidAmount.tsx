import { StyleSheet, View } from 'react-native';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { assetBid } from '#/domain/auction/groups';
import type { GroupAsset } from '#/domain/auction/records';
import { AuctionHighestBidSkeleton } from '#/features/auctions/widgets/detailPlaceholders';
import { currencyArabicFormatter } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';

/** What it costs to take part, and the highest bid or the opening price. */
export function GroupAuctionBidAmount({ item, userNetInfo }: { item: GroupAsset; userNetInfo: boolean }) {
  const { status, depositAmount = 0, currencyType, activeBidders = 0 } = item;
  const { startingBid = 0, currentHighestBid = 0 } = item;
  const isPast = status === consts.PAST;
  const hasBids = activeBidders > 0;
  return (
    <View style={styles.row}>
      <Amount value={depositAmount} currency={currencyType} label={strings('zaruva.depositAmount')} />
      {startingBid > 0 || currentHighestBid > 0 ? (
        // Without a connection nobody knows whether it still is the highest.
        !userNetInfo && !isPast ? (
          <AuctionHighestBidSkeleton />
        ) : (
          <Amount
            value={hasBids ? assetBid(item) : startingBid}
            currency={currencyType}
            label={strings(hasBids ? 'auctionBid.highestBid' : 'auctionBid.startBid')}
            isAtEnd
          />
        )
      ) : null}
    </View>
  );
}

type AmountProps = { value?: number; currency?: string; label: string; isAtEnd?: boolean };

const Amount = ({ value, currency = '', label, isAtEnd }: AmountProps) => (
  <View style={[styles.half, isAtEnd && styles.atEnd]}>
    <Text style={styles.value}>
      {currencyArabicFormatter(value)} <Text style={styles.currency}>{currency}</Text>
    </Text>
    <Text style={styles.label}>{label}</Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  half: { flexShrink: 1 },
  atEnd: { alignItems: 'flex-end' },
  value: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium() },
  currency: { ...fontSize.fontSizeSmall(), color: tone.quiet },
  label: { ...fontSize.fontSizeSmall(), color: tone.quiet },
});

import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { GroupAsset } from '#/domain/auction/records';
import { useHasEnded } from '#/features/auctions/useAuctionClock';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';

type CTAProps = { item: GroupAsset; onMoveAuctionDetail: () => void; onHistory: () => void };

/** The ways on from an asset's card: to its bids, and to its page. */
export function GroupAuctionCTA({ item, onMoveAuctionDetail, onHistory }: CTAProps) {
  const { status, totalBids = 0, isRegistered = false } = item;
  // Once it starts or ends, the page is the place to look, registered or not.
  const isPastEntry = useHasEnded(item) || isRegistered;
  const [isLive, isUpcoming] = [status === consts.LIVE, status === consts.UPCOMING];
  const hasEnded = status === consts.PAST || status === consts.CANCEL;
  const entry = isLive ? 'auctionBid.placeABid' : 'zaruva.viewDetails';
  return (
    <View style={styles.row}>
      {totalBids > 0 && (isLive || hasEnded) ? (
        <Press
          look="green"
          icon={ICONOGRAPHY.BID_HISTORY}
          text={strings(isLive ? 'zaruva.bids' : 'zaruva.viewBidHistory', { bidNumber: totalBids })}
          onPress={onHistory}
          style={styles.button}
          textStyle={styles.text}
        />
      ) : null}
      {hasEnded && !totalBids ? (
        <View style={styles.none}>
          <Text style={styles.noneText}>{strings('zaruva.noBidsPlaced')}</Text>
        </View>
      ) : null}
      {isLive || isUpcoming ? (
        <Press
          look="soft"
          icon={isLive && isRegistered ? ICONOGRAPHY.AUCTION_OUTLINE : undefined}
          text={strings(isPastEntry ? entry : 'zaruva.regsiterForBid')}
          onPress={onMoveAuctionDetail}
          style={styles.button}
          textStyle={styles.text}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  button: { flex: 1, minHeight: 44, gap: 6, paddingHorizontal: 4 },
  text: fontSize.fontSizeSmallRegular(),
  none: {
    flex: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: tone.page,
  },
  noneText: { ...fonts.fontFamilyMedium(), color: tone.quiet },
});

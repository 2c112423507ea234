import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { DetailSection } from '#/components/pages/DetailSection';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { isMine } from '#/domain/auction/bids';
import { selectOpenAuction, useAuction } from '#/features/auctions/state/open';
import { BidHistorySheet } from '#/features/auctions/widgets/history/BidHistorySheet';
import { BidHistorySubTitle } from '#/features/auctions/widgets/history/BidHistorySubTitle';
import { BidView } from '#/features/auctions/widgets/history/BidView';
import { useUser } from '#/features/session/selectors';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';

const SHOWN = 4;

/** The highest bids of the open auction as they stand, and the way to all of them. */
export function AuctionHistory() {
  const auction = useAuction();
  const history = useApp(state => selectOpenAuction(state).auctionHistoryData?.data);
  const me = useUser();
  const sheet = useRef<SheetHandle>(null);
  const { bids = [], ...counts } = history ?? {};
  if (!bids.length || !auction) return null;
  const { status, auctionId } = auction;
  const yourBidIndex = bids.findIndex(bid => isMine(bid, me));
  return (
    <DetailSection
      title={strings(status === consts.LIVE ? 'zaruva.bidActivity' : 'zaruva.bidHistory')}
      isFullWidth
    >
      <View style={styles.inset}>
        <BidHistorySubTitle counts={counts} />
      </View>
      <View>
        {bids.slice(0, SHOWN).map((bid, index) => (
          <BidView
            // biome-ignore lint/suspicious/noArrayIndexKey: the opened costs of the highest stay while others bid
            key={index}
            item={bid}
            index={index}
            yourBidIndex={yourBidIndex}
            isGroupAuction={auction.isZaruvaAuction}
            auction={auction}
          />
        ))}
      </View>
      {bids.length > SHOWN && auctionId ? (
        <View style={styles.inset}>
          <Press look="soft" text={strings('zaruva.allBids')} onPress={() => sheet.current?.open()} />
          <BidHistorySheet ref={sheet} auctionId={auctionId} status={status} auction={auction} />
        </View>
      ) : null}
    </DetailSection>
  );
}

const styles = StyleSheet.create({ inset: { paddingHorizontal: 16 } });

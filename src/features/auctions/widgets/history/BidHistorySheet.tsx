import { type Ref, useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { shallowEqual, useDispatch } from 'react-redux';
import { files } from '#/components/assets/files';
import { ListPage } from '#/components/lists/ListPage';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { isMine } from '#/domain/auction/bids';
import { getADPCommentParams } from '#/domain/auction/events';
import type {
  AuctionNumber,
  AuctionRecord,
  AuctionStatus,
  BiddingId,
  GroupNumber,
} from '#/domain/auction/records';
import { useUser } from '#/features/session/selectors';
import { useWindowHeight } from '#/platform/windowSize';
import { trackEventName } from '#/services/analytics';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { usePages } from '#/state/pages';
import { useRoom } from '../../socket/useRoom';
import {
  type BidDetailsEvent,
  type BidEvent,
  fetchAuctionHistoryList,
  selectOpenAuction,
  updateADPBidHistory,
} from '../../state/open';
import { AuctionBidHistorySkeleton } from '../detailPlaceholders';
import { BidHistorySubTitle } from './BidHistorySubTitle';
import { BidView } from './BidView';

type HistoryProps = {
  auctionId: BiddingId;
  status?: AuctionStatus;
  /** An asset on the page of its group: while it is live, the group's room tells its new bids. */
  asset?: { number: AuctionNumber; group: GroupNumber };
  /** Needed for the commission and the analytics events. */
  auction?: AuctionRecord;
};

/** The whole bid history of an auction or of a group's asset. */
export function BidHistorySheet({ ref, ...history }: HistoryProps & { ref: Ref<SheetHandle> }) {
  return (
    <Sheet
      ref={ref}
      height={useWindowHeight() * 0.92}
      title={strings(history.status === consts.LIVE ? 'zaruva.bidActivity' : 'zaruva.bidHistory')}
      closesOnDrag={false}
      onHide={history.asset && (() => trackEventName(events.BID_ACTIVITY_CLOSE))}
    >
      <History {...history} />
    </Sheet>
  );
}

const SIZE = 10;

function History({ auctionId, status, asset, auction }: HistoryProps) {
  const dispatch = useDispatch();
  const me = useUser();
  const { rows, counts, busy, isPaginating, failed, ended } = useApp(state => {
    const open = selectOpenAuction(state);
    return {
      rows: open.auctionHistoryListData,
      counts: open.historyCounts,
      busy: open.isDataFetching,
      isPaginating: open.isPaginating,
      failed: open.auctionHistoryFailed,
      ended: open.isPageFinished,
    };
  }, shallowEqual);
  const pages = usePages({
    held: rows.length,
    size: SIZE,
    first: 1,
    busy: busy || isPaginating,
    ended,
    query: auctionId,
    load(page) {
      // After a lost connection the app asks for as many bids as it shows: the user keeps their place.
      const [limit, lastKey] =
        page > 1 ? [SIZE, rows.at(-1)?.bidId] : [Math.max(1, Math.ceil(rows.length / SIZE)) * SIZE, null];
      dispatch(fetchAuctionHistoryList({ paramsData: { auctionId, page, limit, lastKey } }));
    },
  });

  const tell = useEffectEvent(() => {
    trackEventName(events.AUCTION_BID_HISTORY_CLICKED_EVENT, getADPCommentParams(auction));
    trackEventName(asset ? events.AUCTION_BID_ACTIVITY : events.BID_ACTIVITY_SEE_MORE);
  });
  useEffect(() => tell(), []);

  const room = { roomName: asset?.group };
  // The page of a single auction is in its room already: the sheet only listens there.
  useRoom(asset ? 'history' : 'detail', status === consts.LIVE ? auctionId : undefined, () => ({
    join: asset ? [['auction:join', room]] : [],
    ping: asset && ['auction:ping', room],
    exit: asset ? [['auction:exit', room]] : [],
    events: {
      'bid:create': (event: BidEvent) => dispatch(updateADPBidHistory(event)),
      'bid:DetailsUpdated': (event: BidDetailsEvent) => {
        if (same(event.id, asset?.number)) dispatch(updateADPBidHistory(event));
      },
    },
    // Loads the bids placed before the app joined the room, or while it has no connection.
    onJoined: pages.restart,
    onLost: pages.restart,
  }));

  const yourBidIndex = rows.findIndex(bid => isMine(bid, me));
  return (
    <View style={styles.history}>
      <ListPage
        pages={{ rows, busy: busy || isPaginating, failed, ended, ...pages }}
        // The first row keeps its key when its bid changes, so the opened costs of the highest bid stay open.
        keyOf={({ bidId }, index) => (index && bidId) || index}
        draw={(item, index) => (
          <BidView
            item={item}
            index={index}
            yourBidIndex={yourBidIndex}
            isGroupAuction={!!asset || auction?.isZaruvaAuction}
            auction={auction}
          />
        )}
        rowHeight={72}
        gap={0}
        head={
          rows.length ? (
            <View style={styles.head}>
              <BidHistorySubTitle counts={counts} />
            </View>
          ) : null
        }
        loading={<AuctionBidHistorySkeleton />}
        empty={
          <OutcomePage frame="block" tone="empty" picture={files.followed} title={strings('zaruva.noBids')} />
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  history: { flex: 1 },
  head: { paddingHorizontal: 16, paddingBottom: 12, borderBottomWidth: 1, borderColor: tone.line },
});

import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { files } from '#/components/assets/files';
import { ListPage, type Pages } from '#/components/lists/ListPage';
import { OutcomePage } from '#/components/pages/OutcomePage';
import type { AuctionItem } from '#/domain/auction/records';
import { useDepositSheets } from '#/features/auctionEntry/useDepositSheets';
import { useServerTime } from '#/features/auctions/useAuctionClock';
import { useOpenAuction } from '#/features/auctions/useOpenAuction';
import { AttentionSheet, type AuctionNotice, noticeOf } from '#/features/auctions/widgets/AttentionSheet';
import { AuctionCard } from '#/features/auctions/widgets/card/AuctionCard';
import { AuctionCardSkeleton } from '#/features/auctions/widgets/listPlaceholders';
import { useDoor } from '#/features/session/useDoor';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { type OwnTab, TABS } from './tabs';

type AuctionFlatListProps = {
  pages: Pages<AuctionItem>;
  /** What makes them the person's own. */
  place: 'registered' | 'followed' | 'interest';
  /** Without one: auctions of every status, which events count as live. */
  tab?: OwnTab;
  /** The time of an auction has run out. */
  onLapse?: (item: AuctionItem) => void;
};

/** A list of the person's own auctions. */
export function AuctionFlatList({ pages, place, tab = TABS[0], onLapse }: AuctionFlatListProps) {
  const isFollowPage = place === 'followed';
  const openAuction = useOpenAuction();
  const go = useDoor();
  const deposits = useDepositSheets();
  const [notice, setNotice] = useState<AuctionNotice | null>(null);
  useServerTime();

  const open = (item: AuctionItem, index: number) => {
    const isBeingEdited = noticeOf(item);
    if (isBeingEdited) return setNotice(isBeingEdited);
    openAuction(item, { place: tab.place, index, params: { tab_name: tab.name } });
  };
  const explore = () => {
    go('auctions', {});
    trackEventName(events.EXPLORE_ALL_AUCTION, {
      page_type: isFollowPage ? events.PROFILE_FOLLOW : events.PROFILE_REGISTER,
    });
  };
  return (
    <>
      <ListPage
        pages={pages}
        keyOf={({ auctionId, id }) => auctionId ?? id}
        draw={(item, index) => (
          <AuctionCard
            item={item}
            place={place}
            onOpen={() => open(item, index)}
            onStatus={isFollowPage || !item.transactionStatus ? undefined : deposits.showOf}
            onLapse={onLapse}
          />
        )}
        loading={<AuctionCardSkeleton noMargin />}
        empty={
          <OutcomePage
            frame="body"
            tone="empty"
            picture={files.followed}
            title={strings(isFollowPage ? 'FollowAuctions.FollowEmptyText' : 'favourite.noAuctionToShow')}
            lines={[isFollowPage && strings('FollowAuctions.FollowEmptySubText')]}
            buttons={[{ text: strings('favourite.exploreAllAuctions'), onPress: explore }]}
          />
        }
        contentStyle={styles.list}
      />
      <AttentionSheet notice={notice} onClose={() => setNotice(null)} />
      {deposits.sheets}
    </>
  );
}

const styles = StyleSheet.create({ list: { paddingTop: 16 } });

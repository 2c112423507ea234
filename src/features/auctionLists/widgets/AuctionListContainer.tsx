import { useEffect, useState } from 'react';
import { Press } from '#/components/buttons/Press';
import { ListPage } from '#/components/lists/ListPage';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { type AuctionItem, isGroup } from '#/domain/auction/records';
import type { Id } from '#/domain/listing/listingRecord';
import { selectAuctionEntry } from '#/features/auctions/state/entry';
import { useOpenAuction } from '#/features/auctions/useOpenAuction';
import { AttentionSheet, type AuctionNotice, noticeOf } from '#/features/auctions/widgets/AttentionSheet';
import { AuctionCardSkeleton } from '#/features/auctions/widgets/listPlaceholders';
import { selectSession } from '#/features/session/selectors';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { selectAuctionFilters } from '../state/filters';
import { useAuctionList } from '../useAuctionList';
import { useListRoom } from '../useListRoom';

type AuctionListContainerProps = {
  cityId: Id;
  /** How much of the list's top the filters cover. */
  cover: number;
  onMove: (y: number) => void;
};

/** The auctions that match the filters, as their room keeps them. */
export function AuctionListContainer({ cityId, cover, onMove }: AuctionListContainerProps) {
  const { sellerTypeData, auctionStatusData } = useApp(selectAuctionFilters);
  const [seller] = sellerTypeData;
  const pages = useAuctionList({
    type: auctionStatusData.flatMap(({ slug }) => slug ?? []),
    cityId,
    seller: seller?.slug,
  });
  const [notice, setNotice] = useState<AuctionNotice | null>(null);
  useListRoom(pages.rows?.[0], () => {
    setNotice(null);
    pages.restart();
  });

  const cityName = useApp(state => selectSession(state).auctionLocationInfo?.cityName);
  const seller_type = seller?.name;
  useEffect(() => {
    trackEventName(events.AUCTION_SRP_OPEN, {
      City_Selected: cityName || strings('auctionList.allOfSaudi'),
      seller_type: seller_type ?? 'all',
      screen_type: consts.ASRP_PAGE,
    });
  }, [cityName, seller_type]);

  const openAuction = useOpenAuction();
  const tab_name = useApp(state => selectAuctionEntry(state).selectedAuctionTabName);
  const open = (item: AuctionItem, index: number) => {
    if (isGroup(item) && item.isEditing) return setNotice(noticeOf(item));
    openAuction(item, {
      place: consts.ASRP_PAGE,
      index,
      params: { tab_name, seller_type, auction_status: item.status },
    });
  };
  return (
    <>
      <ListPage
        testID="auctions"
        pages={pages}
        cover={cover}
        onMove={onMove}
        keyOf={item => `${isGroup(item)} ${item.id}`}
        draw={(item, index) => <AuctionCard item={item} onPress={() => open(item, index)} />}
        loading={<AuctionCardSkeleton noMargin />}
        empty={<OutcomePage frame="block" tone="empty" title={strings('app.noDataFound')} />}
      />
      <AttentionSheet notice={notice} onClose={() => setNotice(null)} />
    </>
  );
}

/** Stands in for the card that is being drawn. */
const AuctionCard = ({ item, onPress }: { item: AuctionItem; onPress: () => void }) => (
  <Press look="plain" text={item.property?.propertyInfo?.title ?? String(item.id)} onPress={onPress} />
);

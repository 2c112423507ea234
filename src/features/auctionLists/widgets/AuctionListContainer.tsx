import { useEffect, useState } from 'react';
import { useStore } from 'react-redux';
import { files } from '#/components/assets/files';
import { ListPage } from '#/components/lists/ListPage';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { afterLapse, getStatusType } from '#/domain/auction/lists';
import { type AuctionItem, isGroup } from '#/domain/auction/records';
import type { Id } from '#/domain/listing/listingRecord';
import { useDepositSheets } from '#/features/auctionEntry/useDepositSheets';
import { selectAuctionEntry } from '#/features/auctions/state/entry';
import { useOpenAuction } from '#/features/auctions/useOpenAuction';
import { AttentionSheet, type AuctionNotice, noticeOf } from '#/features/auctions/widgets/AttentionSheet';
import { AuctionCard } from '#/features/auctions/widgets/card/AuctionCard';
import { AuctionCardSkeleton } from '#/features/auctions/widgets/listPlaceholders';
import { selectSession } from '#/features/session/selectors';
import { updateAuctionLocation } from '#/features/session/state/user';
import { trackEventName } from '#/services/analytics';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import type { AppStore } from '#/state/store';
import { auctionSellerType, auctionStatus, selectAuctionFilters } from '../state/filters';
import { selectAuctionList, setAuctionTabFilterData } from '../state/list';
import { useAuctionList } from '../useAuctionList';
import { useListRoom } from '../useListRoom';
import { useAuctionPlace } from './place/useAuctionCities';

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
    type: auctionStatusData.flatMap(status => getStatusType(status) ?? []),
    cityId,
    seller: seller?.slug,
  });
  const [notice, setNotice] = useState<AuctionNotice | null>(null);
  useListRoom(pages.rows, () => {
    setNotice(null);
    pages.restart();
  });

  const place = useAuctionPlace();
  const cityName = useApp(state => selectSession(state).auctionLocationInfo?.cityName) || place;
  const seller_type = seller?.name;
  useEffect(() => {
    if (!cityName) return;
    trackEventName(events.AUCTION_SRP_OPEN, {
      City_Selected: cityName,
      seller_type: seller_type ?? 'all',
      screen_type: consts.ASRP_PAGE,
    });
  }, [cityName, seller_type]);

  const store = useStore() as AppStore;
  const lapse = (item: AuctionItem) => {
    const { auctionListData, listStatuses } = selectAuctionList(store.getState());
    store.dispatch(setAuctionTabFilterData(afterLapse(auctionListData, item, listStatuses)));
  };

  const showAll = () => {
    store.dispatch(auctionSellerType([]));
    store.dispatch(auctionStatus([]));
    store.dispatch(updateAuctionLocation({}));
  };

  // A server may offer the person's own auctions as a tab; their cards lead to the deposits.
  const areOwn = auctionStatusData.some(({ id }) => same(id, consts.REGISTER_ID));
  const deposits = useDepositSheets();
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
        contentStyle={{ paddingTop: cover + 12 }}
        onMove={onMove}
        keyOf={item => `${isGroup(item)} ${item.id}`}
        draw={(item, index) => (
          <AuctionCard
            item={item}
            place={areOwn ? 'registered' : 'list'}
            onOpen={item => open(item, index)}
            onStatus={areOwn ? deposits.showOf : undefined}
            onLapse={lapse}
          />
        )}
        loading={<AuctionCardSkeleton noMargin />}
        empty={
          <OutcomePage
            frame="body"
            tone="empty"
            picture={files.nothing}
            title={strings('app.noDataFound')}
            buttons={[
              {
                text: strings('auctionList.showAll'),
                onPress: cityId || seller || auctionStatusData.length ? showAll : pages.restart,
              },
            ]}
          />
        }
      />
      <AttentionSheet notice={notice} onClose={() => setNotice(null)} />
      {deposits.sheets}
    </>
  );
}

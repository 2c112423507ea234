import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSteady } from '#/components/choices/useSteady';
import { HEADER_HEIGHT } from '#/components/headers/HeaderRow';
import { Badge } from '#/components/notices/Badge';
import { MEDIA_OVERLAP } from '#/components/pages/DetailSection';
import { Page } from '#/components/pages/Page';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { assetAsAuction } from '#/domain/auction/groups';
import { auctionLink } from '#/domain/auction/messages';
import type { GroupAsset } from '#/domain/auction/records';
import { itemsOf } from '#/domain/listing/gallery';
import { pictureAddress } from '#/domain/listing/galleryFiles';
import { AuctionError } from '#/features/auctionPages/widgets/blocks/AuctionError';
import type { GroupPageParams } from '#/features/auctions/routes';
import { useServerTime } from '#/features/auctions/useAuctionClock';
import { AttentionSheet, type AuctionNotice, noticeOf } from '#/features/auctions/widgets/AttentionSheet';
import { BidHistorySheet } from '#/features/auctions/widgets/history/BidHistorySheet';
import { useOpenListing } from '#/features/detail/useOpenListing';
import { ListingFailure } from '#/features/detail/widgets/ListingFailure';
import { DetailPropertySkeleton } from '#/features/detail/widgets/placeholders';
import { useLeaveDetail } from '#/features/listings/leaveDetail';
import { type OpenListing, useTrackDetail } from '#/features/listings/openListing';
import { fetchGroupGallery } from '#/features/listings/state/detail/actions';
import { AuctionStatusLabel } from '#/features/listings/widgets/header/AuctionStatusLabel';
import { DetailHeader } from '#/features/listings/widgets/header/DetailHeader';
import { useDoor } from '#/features/session/useDoor';
import { device } from '#/platform/device';
import { tagUxScreenName } from '#/services/analytics';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { getPropertyDetailCarousalHeight } from '#/services/operators';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useOnFocus } from '#/state/useOnFocus';
import { fetchAuctionGroupDetail, selectGroup } from '../state/group';
import { useGroupAssets } from '../useGroupAssets';
import { useGroupRoom } from '../useGroupRoom';
import { useOpenAsset } from '../useOpenAsset';
import { AllPropertySection } from '../widgets/AllPropertySection';
import { GroupFoot } from '../widgets/GroupFoot';
import { GroupHead } from '../widgets/GroupHead';

/** A group auction with all of its assets, each of which is an auction of its own. */
export function GroupAuctionDetailPage({ route }: ScreenProps<'GROUP_AUCTION_PAGE_ROUTE'>) {
  const params = route?.params?.params;
  // Links bring it as text.
  const auctionId = params?.auctionId && Number(params.auctionId);
  return <Group key={auctionId} {...params} auctionId={auctionId} />;
}

function Group({ auctionId, mongoAuctionId, deeplink }: GroupPageParams) {
  const openAsset = useOpenAsset(auctionId);
  const go = useDoor();
  const leave = useLeaveDetail();
  const trackDetail = useTrackDetail();
  const [isClear, setIsClear] = useState(true);
  const [notice, setNotice] = useState<AuctionNotice | null>(null);
  const history = useRef<SheetHandle>(null);
  const [bidsOf, setBidsOf] = useState<GroupAsset>();
  /** It may end while its bids are looked at. */
  const bidsStatus = useApp(
    state =>
      selectGroup(state).groupPropertiesData.find(asset => same(asset.auctionId, bidsOf?.auctionId))?.status,
  );
  const { listing, failed, retry } = useOpenListing('auction', auctionId, {
    place: { screen: consts.PROPERTY_AUCTION },
    request: id => fetchAuctionGroupDetail({ auctionId: Number(id) }),
    extras: (auctionId, { gallery }) =>
      gallery ? [] : [fetchGroupGallery({ data: { auction: true, isGroupAuction: true, auctionId } })],
    eventsOf: ({ view }) => ({ screen_type: events.ZARUVA_GDP, group_auction_id: view.id }),
    parent: auctionId,
    isLive: true,
  });
  const group = useApp(state => selectGroup(state).groupAuctionDetailData?.data);
  const assets = useGroupAssets(auctionId);
  useServerTime();
  useOnFocus(() => tagUxScreenName('Group Auction Page'));
  useGroupRoom({
    auctionId,
    biddingId: mongoAuctionId ?? group?.auctionId,
    onTold: assets.told,
    onEdited: assets.reload,
    onJoined: assets.reload,
    onBack: retry,
    onWithdrawn: () => setNotice('withdrawn'),
  });

  const open = useSteady((asset: GroupAsset) => {
    const reason = noticeOf(asset) ?? noticeOf(group ?? {});
    if (reason) return setNotice(reason);
    openAsset(asset, group, listing?.gallery);
  });
  const showBids = useSteady((asset: GroupAsset) => {
    setBidsOf(asset);
    history.current?.open();
  });

  if (failed === 'gone' || failed === 'lost') return <AuctionError isLost={failed === 'lost'} />;
  const shared = group &&
    listing && {
      message: auctionLink({ id: auctionId, isGroup: true }),
      picture: pictureOf(listing),
    };
  return (
    <Page testID="groupAuctionPage">
      <View style={styles.header}>
        <DetailHeader
          listing={failed ? undefined : listing}
          isClear={isClear && !failed}
          saving={false}
          shared={shared}
          label={
            group ? (
              <View style={styles.tags}>
                <AuctionStatusLabel status={group.status ?? null} />
                <Badge look="white" text={strings('zaruva.online')} />
              </View>
            ) : null
          }
          onBack={leave}
          onShared={() =>
            trackDetail(events.AUCTION_SHARE_EVENT, {
              type: consts.IMG,
              placement: consts.AUCTION_DETAIL_HEADER,
            })
          }
        />
      </View>
      {failed ? (
        <ListingFailure failure={failed} onRetry={retry} onBack={leave} />
      ) : listing && group ? (
        <AllPropertySection
          auctionId={auctionId}
          listHeaderComponent={<GroupHead listing={listing} group={group} />}
          listFooterComponent={<GroupFoot group={group} />}
          onOpen={open}
          onHistory={showBids}
          onMore={assets.more}
          onRetry={assets.reload}
          onMove={y => setIsClear(y < mediaLeft())}
        />
      ) : (
        <DetailPropertySkeleton />
      )}
      <BidHistorySheet
        ref={history}
        auctionId={bidsOf?.bidAuctionId ?? ''}
        status={bidsStatus ?? bidsOf?.status}
        asset={bidsOf && auctionId ? { number: bidsOf.auctionId, group: auctionId } : undefined}
        auction={bidsOf && assetAsAuction(bidsOf, auctionId)}
      />
      <AttentionSheet
        notice={notice}
        onClose={() => setNotice(null)}
        onExplore={() => (deeplink ? go('auctions', {}) : leave())}
      />
    </Page>
  );
}

/** As far as this the header lies over the media. */
const mediaLeft = () => getPropertyDetailCarousalHeight() - device.insets.top - HEADER_HEIGHT - MEDIA_OVERLAP;

const pictureOf = ({ view, gallery }: OpenListing) => {
  const [first] = itemsOf(gallery.images);
  return (
    first && pictureAddress({ view, auction: { isGroupAuction: true, groupAuctionId: view.id } }, first, 400)
  );
};

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, start: 0, end: 0, zIndex: 1, pointerEvents: 'box-none' },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
});

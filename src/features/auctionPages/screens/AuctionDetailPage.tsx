import { useState } from 'react';
import { getADPCommentParams } from '#/domain/auction/events';
import { type AuctionRecord, isFollowable } from '#/domain/auction/records';
import { getEventsInfoFromAPI } from '#/domain/listing/listing';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import { useDepositSheets } from '#/features/auctionEntry/useDepositSheets';
import type { AuctionPageParams } from '#/features/auctions/routes';
import { selectAuctionEntry, useIsCoachMarkVisible } from '#/features/auctions/state/entry';
import {
  getAuctionSpecificProperties,
  selectAuction,
  selectOpenAuction,
} from '#/features/auctions/state/open';
import { useServerTime } from '#/features/auctions/useAuctionClock';
import { useScreenAwake } from '#/features/auctions/useScreenAwake';
import { useOpenListing } from '#/features/detail/useOpenListing';
import { DetailPage } from '#/features/detail/widgets/DetailPage';
import { useTrackDetail } from '#/features/listings/openListing';
import { useIsFollowed } from '#/features/saved/useMark';
import { tagUxScreenName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import type { ScreenProps } from '#/services/screens';
import { useApp } from '#/state/actions';
import { useOnFocus } from '#/state/useOnFocus';
import { auctionBlocks } from '../blocks';
import { useAuctionData } from '../useAuctionData';
import { useAuctionEvents } from '../useAuctionEvents';
import { AuctionBottomLayout } from '../widgets/bar/AuctionBottomLayout';
import { AuctionError } from '../widgets/blocks/AuctionError';
import { ShowDeposit } from '../widgets/blocks/AuctionStatusAlert';
import { AuctionFollowCoachMark } from '../widgets/header/AuctionFollowCoachMark';
import { useAuctionMenu } from '../widgets/header/useAuctionMenu';

/** What the card that opened the page knew of the property, as a listing's record. */
function listingOf({ card, media = [] }: AuctionPageParams): ListingRecord | undefined {
  if (!card) return undefined;
  const { propertyId = '', property, title, address } = card;
  const images = media.flatMap(({ type, content }) => (type === consts.MEDIA_FILE_IMAGE && content) || []);
  return {
    id: propertyId,
    propertyFiles: images.length ? { images } : property?.propertyFiles,
    propertyInfo: { ...property?.propertyInfo, ...(title && { title }), ...(address && { address }) },
  };
}

const PLACE = { screen: consts.ADP_PAGE };

function Auction(opener: AuctionPageParams) {
  const { auctionId } = opener;
  const trackDetail = useTrackDetail();
  const tabName = useApp(state => selectAuctionEntry(state).selectedAuctionTabName);
  const data = useAuctionData(opener);
  const opened = useOpenListing('auction', auctionId, {
    place: PLACE,
    request: () => getAuctionSpecificProperties({ auctionId: Number(auctionId) }),
    eventsOf: ({ record }) => ({
      ...getEventsInfoFromAPI(record),
      ...getADPCommentParams(record as AuctionRecord),
      [params.SCREEN_NAME]: consts.ADP_PAGE,
      tab_name: tabName,
    }),
    card: listingOf(opener),
    parent: auctionId,
  });
  useServerTime();
  useOnFocus(() => tagUxScreenName('Auction Detail Page'));
  useScreenAwake();
  const notices = useAuctionEvents({ ...data, ...opener });
  const menu = useAuctionMenu();
  const deposit = useDepositSheets();
  const canFollow = useApp(state => isFollowable(selectAuction(state)));
  const isFollowed = useIsFollowed(data.biddingId);
  const showsHint = useIsCoachMarkVisible() && canFollow && !isFollowed && opened.listing?.ready;
  const isUnknown = useApp(state => selectOpenAuction(state).auctionApiCallStatusFailed);

  const isGone = isUnknown || opened.failed === 'gone' || !auctionId;
  const failed = data.hasFailed ? 'error' : opened.failed;
  const onShared = () =>
    trackDetail(events.AUCTION_SHARE_EVENT, { type: consts.IMG, placement: consts.AUCTION_DETAIL_HEADER });
  const retry = () => {
    data.load();
    opened.retry();
  };
  return (
    <>
      {isGone ? (
        <AuctionError isLost={!auctionId} />
      ) : (
        <ShowDeposit value={deposit.show}>
          <DetailPage
            opened={{ ...opened, failed: data.isAwaited ? undefined : failed, retry }}
            header={{
              menu: menu.entries,
              // The bell follows an auction, which has a list of its own; a saved one would stand in none.
              saving: false,
              onShared,
            }}
            blocks={auctionBlocks}
            bar={AuctionBottomLayout}
          >
            {menu.sheets}
            {showsHint ? <AuctionFollowCoachMark /> : null}
            {deposit.sheets}
          </DetailPage>
        </ShowDeposit>
      )}
      {/* An auction that is taken off the market is unknown from then on, and this says why. */}
      {notices}
    </>
  );
}

/** The page of one auction. A sign-in or a registration comes back to it with parameters of its own. */
export function AuctionDetailPage({ route }: ScreenProps<'AUCTION_DETAILS_PAGE_ROUTE'>) {
  const [opener] = useState(route?.params?.params);
  return <Auction {...opener} />;
}

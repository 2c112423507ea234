import { getADPCommentParams } from '#/domain/auction/events';
import { type AuctionFiles, type AuctionItem, isGroup, itemIds, recordOf } from '#/domain/auction/records';
import type { Id } from '#/domain/listing/listingRecord';
import { getImages, getImageUrl, type MediaEntry } from '#/domain/listing/media';
import { pageWidth, preloadInTurn } from '#/features/listings/preload';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import type { EventParams } from '#/services/names/params';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';

/** The media of an auctioned property, its pictures first. They begin to load, because its page opens next. */
export function mediaToOpen({ images, video }: AuctionFiles = {}, propertyId?: Id): MediaEntry[] {
  const pictures = getImages(images).map(content => ({
    type: consts.MEDIA_FILE_IMAGE,
    content,
    uri: getImageUrl(propertyId ?? '', content, pageWidth()),
  }));
  preloadInTurn(pictures.map(({ uri }) => uri));
  const videos = [video ?? []].flat().filter(Boolean);
  return [...pictures, ...videos.map(content => ({ type: consts.MEDIA_FILE_VIDEO, content }))];
}

export type Opening = {
  /** The page that the card stands on, in events, such as `consts.ASRP_PAGE`. */
  place: string;
  /** The card's place in its list, from 0. */
  index?: number;
  /** Further fields of the event, such as the tab's name. */
  params?: EventParams;
};

/**
 * `open(item, { place, index })` opens the page of a list's auction, or of its group. One that is being edited is not
 * for the caller to open but to explain: see `noticeOf`.
 */
export function useOpenAuction() {
  const navigation = useAppNavigation();
  return function open(item: AuctionItem, { place, index, params }: Opening) {
    const isWhole = isGroup(item);
    const { number, bidding, group } = itemIds(item);
    if (isWhole) {
      const params = { auctionId: group, mongoAuctionId: bidding };
      navigation.navigate(routes.GROUP_AUCTION_PAGE_ROUTE, { params });
    } else {
      navigation.push(routes.AUCTION_DETAILS_PAGE_ROUTE, {
        params: {
          auctionId: number,
          mongoAuctionId: bidding,
          groupAuctionId: item.groupId,
          media: mediaToOpen(item.property?.propertyFiles, item.propertyId),
          card: recordOf(item),
        },
      });
    }
    trackEventName(events.AUCTION_PROPCARD_CLICKED_EVENT, {
      ...getADPCommentParams(item, index === undefined ? place : index + 1, place),
      auction_id: isWhole ? null : item.id,
      group_auction_id: isWhole ? item.id : (item.groupId ?? null),
      ...params,
    });
  };
}

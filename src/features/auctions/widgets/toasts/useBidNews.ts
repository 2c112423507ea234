import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'react-redux';
import { arrival } from '#/components/notices/Banner';
import { type AuctionMoment, bidNews, NEWS_RULES } from '#/domain/auction/news';
import type { Bid } from '#/domain/auction/records';
import { selectSession } from '#/features/session/selectors';
import { whenIdle } from '#/platform/idle';
import { remoteSound } from '#/platform/sound';
import { AUCTION_BID_SOUND } from '#/services/names/pictures';
import type { AppState } from '#/state/actions';
import { selectOpenAuction } from '../../state/open';
import { notificationToast } from './notificationToast';

const playBidSound = remoteSound(AUCTION_BID_SOUND);

/** What a screen must know of the open auction to tell its news. */
export const auctionMoment = (state: AppState): AuctionMoment => {
  const { auctionDetailData, auctionHistoryData, socketDataBid, placedBidDetails } = selectOpenAuction(state);
  const auction = auctionDetailData?.data;
  // The bids may be heard of before the price that they have raised.
  const isTop = ({ amount }: Bid) => Number(amount) === auction?.highestBid;
  return {
    auction,
    topBid: auctionHistoryData?.data.bids?.find(isTop) ?? socketDataBid?.bid,
    placed: placedBidDetails.placeBidAmount,
  };
};

/**
 * Tells what others do in the open auction: toasts, and a sound for a new bid. It compares the store's states one by
 * one, so that no event is missed and the page is not drawn again.
 */
export function useBidNews(place: keyof typeof NEWS_RULES) {
  const store = useStore<AppState>();
  const isFocused = useIsFocused();
  const tell = useEffectEvent((before: AuctionMoment, now: AuctionMoment) => {
    const me = selectSession(store.getState()).loginObject;
    const news = isFocused && bidNews(before, now, me, NEWS_RULES[place]);
    if (!news) return;
    // As the toasts, it waits until the bid itself shows.
    if (news.hasSound) setTimeout(playBidSound);
    const { highestBid: amount, leftOverServerMs } = now.auction ?? {};
    for (const kind of news.toasts) notificationToast(kind, { amount, leftOverServerMs });
  });
  useEffect(() => whenIdle(arrival), []);
  useEffect(() => {
    let slice = selectOpenAuction(store.getState());
    let before = auctionMoment(store.getState());
    return store.subscribe(() => {
      const state = store.getState();
      if (selectOpenAuction(state) === slice) return;
      slice = selectOpenAuction(state);
      const now = auctionMoment(state);
      const was = before;
      before = now;
      tell(was, now);
    });
  }, [store]);
}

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
  // The bids may arrive before the price that they have raised.
  const isTop = ({ amount }: Bid) => Number(amount) === auction?.highestBid;
  return {
    auction,
    topBid: auctionHistoryData?.data.bids?.find(isTop) ?? socketDataBid?.bid,
    placed: placedBidDetails.placeBidAmount,
  };
};

/**
 * Tells what others do in the open auction: toasts, and a sound for a new bid. It compares each state of the store
 * with the one before, so it misses no event and doesn't draw the page again. `own` gives the user's bid that has no
 * verdict yet.
 */
export function useBidNews(place: keyof typeof NEWS_RULES, own: () => { amount: number } | undefined) {
  const store = useStore<AppState>();
  const isFocused = useIsFocused();
  const tell = useEffectEvent((before: AuctionMoment, now: AuctionMoment) => {
    const me = selectSession(store.getState()).loginObject;
    const news = isFocused && bidNews(before, now, me, NEWS_RULES[place]);
    if (!news) return;
    // Like the toasts, the sound waits until the page has drawn the bid.
    if (news.hasSound) setTimeout(playBidSound);
    const { highestBid: amount, leftOverServerMs } = now.auction ?? {};
    for (const kind of news.toasts) notificationToast(kind, { amount, leftOverServerMs });
  });
  /** Whether the new price may be the user's own bid. The bids tell who has bid, but may arrive after the price. */
  const isMaybeOwn = useEffectEvent(({ auction, topBid, placed }: AuctionMoment) => {
    const amount = own()?.amount;
    return amount && amount === auction?.highestBid && amount !== placed && amount !== Number(topBid?.amount);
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
      if (isMaybeOwn(now)) return;
      const was = before;
      before = now;
      tell(was, now);
    });
  }, [store]);
}

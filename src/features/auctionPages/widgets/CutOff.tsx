import { Notice } from '#/components/notices/Notice';
import { selectOpenAuction } from '#/features/auctions/state/open';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';

/** Warns beside the price of a live auction while the app can't hear of new bids. */
export function CutOff() {
  const isCutOff = useApp(state => selectOpenAuction(state).isCutOff);
  return isCutOff ? <Notice look="warning" isUrgent text={strings('auctionBid.cutOff')} /> : null;
}

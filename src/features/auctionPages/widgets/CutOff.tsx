import { Notice } from '#/components/notices/Notice';
import { selectOpenAuction } from '#/features/auctions/state/open';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';

/** Beside the price of a live auction, for as long as others may bid unseen. */
export function CutOff() {
  const isCutOff = useApp(state => selectOpenAuction(state).isCutOff);
  return isCutOff ? <Notice look="warning" isUrgent text={strings('auctionBid.cutOff')} /> : null;
}

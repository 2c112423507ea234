import {
  AUCTION_URL,
  AUCTION_WITHDRAWAL_URL,
  NOTIFY_AUCTION__URL,
  PLACE_BID_URL,
} from '#/services/endpoints/auctions';
import { DEV_AUCTION_REGISTRATION_WALLET } from '#/services/endpoints/wallet';
import { consts } from '#/services/names/consts';
import { type Ask, ok, refuse, route } from '../../server/route';
import { marksOf, setMarks } from '../saved/marks';
import { type Account, ownSession } from '../session/accounts';
import { balanceOf } from '../wallet/ledger';
import {
  type Auction,
  type Bidder,
  findAuction,
  leastBid,
  placeBid,
  type Refusal,
  register,
  withdraw,
} from './engine';
import { heldUp } from './follows';
import { notFound } from './pages';

export const bidderOf = ({ id, phoneNumber, fullName }: Account): Bidder => ({
  accountId: id,
  phoneNumber,
  firstName: fullName.split(' ')[0] ?? '',
});

/** A refusal in words. */
export function refusalOf(ask: Pick<Ask, 'say'>, auction: Auction, reason: Refusal) {
  const { say } = ask;
  if (reason === 'editing') return heldUp(ask, auction);
  const least = leastBid(auction).toLocaleString('en');
  const words = {
    closed: say('This auction is closed.', 'انتهى هذا المزاد.'),
    early: say('Registration has not opened yet.', 'لم يُفتح التسجيل بعد.'),
    unregistered: say('Register for this auction first.', 'يرجى التسجيل في المزاد أولًا.'),
    registered: say('You are registered already.', 'سبق تسجيلك في هذا المزاد.'),
    low: say(`The next bid is ${least} SAR or more.`, `المزايدة التالية ${least} ر.س أو أكثر.`),
  };
  return refuse(words[reason]);
}

type BidBody = { amount: number; auctionId: string; tempAuctionId: number };
type Named = { auctionId: string | number; tempAuctionId: number; id: number };

export const bidding = [
  route<BidBody>('POST', PLACE_BID_URL, ask => {
    const { state, body } = ask;
    const { account } = ownSession(ask);
    const auction = findAuction(state.house, body.auctionId);
    if (!auction) return notFound(ask);
    const refusal = placeBid(state, auction, bidderOf(account), Number(body.amount));
    return refusal ? refusalOf(ask, auction, refusal) : ok();
  }),

  // One request for both: to leave a live auction, and to cancel the registration for one to come.
  route<Named>('PUT', AUCTION_WITHDRAWAL_URL, ask => {
    const { state, say } = ask;
    const { account } = ownSession(ask);
    const auction = findAuction(state.house, ask.body.auctionId);
    if (!auction) return notFound(ask);
    if (!auction.deposits.some(({ accountId, status }) => accountId === account.id && status === 'on_hold'))
      return refuse(say('You are not registered for this auction.', 'لم يسبق تسجيلك في هذا المزاد.'));
    // Who holds the highest bid is told so by the data alone.
    return ok(withdraw(state, auction, account.id) ? null : { auctionId: auction.number });
  }),

  route<{ auctionId: number }>('POST', DEV_AUCTION_REGISTRATION_WALLET, ask => {
    const { state, say } = ask;
    const { account } = ownSession(ask);
    const auction = findAuction(state.house, ask.body.auctionId);
    if (!auction) return notFound(ask);
    if (!account.isWallet) return refuse(say('Open an e-wallet first.', 'يرجى إنشاء المحفظة أولًا.'));
    if (balanceOf(state, account).available < auction.deposit)
      return refuse(say('Your balance does not cover the deposit.', 'الرصيد لا يكفي لمبلغ المشاركة.'));
    const refusal = register(state, auction, account.id, 'wallet');
    return refusal ? refusalOf(ask, auction, refusal) : ok();
  }),

  route<Named>('POST', NOTIFY_AUCTION__URL, ask => {
    const { state, body } = ask;
    const { account } = ownSession(ask);
    const auction = findAuction(state.house, body.auctionId ?? body.tempAuctionId ?? body.id);
    if (!auction) return notFound(ask);
    const type = consts.SAVE_TYPE_AUCTION_NOTIFY;
    const held = marksOf(state, account, type).filter(({ id }) => id !== auction.bidding);
    setMarks(state, account, type, [...held, { id: auction.bidding }]);
    return ok();
  }),

  // People who wait for the first auctions: the request log has their entries.
  route('POST', AUCTION_URL, () => ok()),
];

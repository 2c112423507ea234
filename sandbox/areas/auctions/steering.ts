import { consts } from '#/services/names/consts';
import { route, type State, Stop } from '../../server/route';
import { accountOf } from '../session/accounts';
import { bidderOf } from './bidding';
import {
  type Auction,
  assetsOf,
  cancel,
  close,
  edit,
  findAuction,
  findGroup,
  type Group,
  leastBid,
  leave,
  placeBid,
  start,
  unapprove,
} from './engine';
import { STRANGERS } from './make';
import { leftUntil, turnOf } from './times';

type Command = {
  id: number | string;
  do: string;
  /** What is left after "extend". */
  seconds: number;
  /** What "unapprove" ends in: without it the seller may try again. */
  status: string;
  /** Who bids, and how much; by default a stranger, as little as possible. */
  phoneNumber: string;
  amount: number;
};
type Target = { auction: Auction } | { group: Group };

const { LIVE, UPCOMING } = consts;

function bid(state: State, target: Target, { phoneNumber, amount }: Partial<Command>) {
  if ('group' in target) throw new Stop(400, 'Bids are placed on an asset, not on its group.');
  const { auction } = target;
  const last = auction.bids.at(-1)?.bidder;
  const stranger = STRANGERS.find(({ phoneNumber }) => phoneNumber !== last?.phoneNumber);
  const bidder = phoneNumber ? bidderOf(accountOf(state, phoneNumber)) : stranger;
  const refusal = bidder && placeBid(state, auction, bidder, amount ?? leastBid(auction));
  if (refusal) throw new Stop(400, `The bid is refused: ${refusal}.`);
}

/** On a group, a command goes to each asset that it can be meant for. */
const each =
  (run: (state: State, auction: Auction, command: Partial<Command>) => void, ...statuses: string[]) =>
  (state: State, target: Target, command: Partial<Command>) => {
    const auctions = 'group' in target ? assetsOf(state.house, target.group) : [target.auction];
    const meant = auctions.filter(({ status }) => statuses.includes(status));
    if (!meant.length) throw new Stop(400, `Only these can: ${statuses.join(', ')}.`);
    for (const auction of meant) run(state, auction, command);
  };

const COMMANDS: Record<string, (state: State, target: Target, command: Partial<Command>) => void> = {
  start: each(start, UPCOMING),
  extend: each((state, auction, { seconds = 300 }) => leave(state, auction, seconds * 1000), LIVE, UPCOMING),
  close: each(close, LIVE),
  cancel: each(cancel, LIVE, UPCOMING),
  edit: (state, target) => edit(state, target, true),
  endEdit: (state, target) => edit(state, target, false),
  unapprove: (state, target, { status = consts.AWAITING_REJECTED }) => unapprove(state, target, status),
  bid,
};

/** An auction as tests read it. */
function summary({ house }: State, auction: Auction) {
  const { number, bidding, status, subStatus, bids, deposits } = auction;
  return {
    number,
    bidding,
    group: auction.group?.number,
    status,
    subStatus,
    next: leastBid(auction),
    secondsLeft: Math.round(leftUntil(house, turnOf(auction)).leftOverServerMs / 1000),
    bids: bids.map(({ amount, bidder }) => ({ amount, phoneNumber: bidder.phoneNumber })),
    deposits,
  };
}

export const auctionSteering = [
  route<Command>('POST', '/sandbox/auction', ({ state, body }) => {
    const [auction, group] = [findAuction(state.house, body.id), findGroup(state.house, body.id)];
    const target = auction ? { auction } : group && { group };
    const command = COMMANDS[body.do ?? ''];
    if (!target) throw new Stop(404, 'There is no such auction.');
    if (!command) throw new Stop(400, `"do" is one of: ${Object.keys(COMMANDS).join(', ')}.`);
    command(state, target, body);
    return auction ? summary(state, auction) : {};
  }),

  route('GET', '/sandbox/auction/:id', ({ state, params }) => {
    const auction = findAuction(state.house, params.id);
    if (!auction) throw new Stop(404, 'There is no such auction.');
    return summary(state, auction);
  }),

  route<{ aheadSeconds: number }>('POST', '/sandbox/clock', ({ state, body: { aheadSeconds = 0 } }) => {
    state.house.ahead = aheadSeconds * 1000;
    return {};
  }),
];

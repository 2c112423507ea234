import { consts } from '#/services/names/consts';
import type { State } from '../../server/route';
import { type Auction, assetsOf, type Change, type Group, type House, highestOf } from './engine';
import { groupTimesOf, leftUntil, stamp, stateOf, turnOf } from './times';
import { bidView, countsOf, followersOf } from './views';

/** A number and the same digits as text are two rooms. */
export type Room = string | number;
/** An event to everybody in any of these rooms, once each. */
type Message = { rooms: Room[]; event: string; payload: object };

/** The room of the auction list. */
const LIST_ROOM = 'auction_srp';
const { LIVE, UPCOMING } = consts;

const roomOf = (group: Group): Room => group.number;
const roomsOf = ({ bidding, group }: Auction) => [bidding, ...(group ? [roomOf(group)] : [])];

const serverTime = (house: House) => ({ serverTime: stamp(house, house.now()) });
const timerOf = (house: House, auction: Auction) => ({
  ...serverTime(house),
  ...leftUntil(house, turnOf(auction)),
});
/** An auction in the room of the list, which names it by its bidding id until it closes. */
const ofListed = (house: House, auction: Auction) => ({
  auctionId: auction.bidding,
  status: auction.status,
  startDate: stamp(house, auction.startsAt),
  endDate: stamp(house, auction.endsAt),
  ...timerOf(house, auction),
});
function ofGroup(house: House, group: Group) {
  const { startDate: _, ...times } = groupTimesOf(house, group);
  return { id: group.number, status: stateOf(house, group).status, ...serverTime(house), ...times };
}

function extended(house: House, auction: Auction): Message[] {
  const { bidding, group } = auction;
  const timer = timerOf(house, auction);
  const end_date = stamp(house, auction.endsAt);
  const own: Message = { rooms: [bidding], event: 'auction:extended', payload: { ...timer, end_date } };
  if (!group)
    return [own, { rooms: [LIST_ROOM], event: 'private:extended', payload: ofListed(house, auction) }];
  if (auction.status === UPCOMING)
    return [own, { rooms: [roomOf(group)], event: 'groupUpcoming:extended', payload: timer }];
  const asset = {
    selvarAuctionId: auction.number,
    end_date,
    activeBidders: countsOf(auction).activeBidder,
    highestBid: highestOf(auction)?.amount,
    ...timer,
  };
  const { status: _, endDate, ...ofAll } = ofGroup(house, group);
  return [
    own,
    { rooms: [roomOf(group)], event: 'asset:extended', payload: asset },
    {
      rooms: [roomOf(group), LIST_ROOM],
      event: 'auctionGroup:extended',
      payload: { ...ofAll, end_date: endDate },
    },
  ];
}

function started(house: House, auction: Auction): Message[] {
  const { group, bidding, number: id } = auction;
  if (!group)
    return [{ rooms: [bidding, LIST_ROOM], event: 'private:started', payload: ofListed(house, auction) }];
  const event = { ...ofGroup(house, group), asset: { id, ...leftUntil(house, auction.endsAt) } };
  return [{ rooms: [roomOf(group), LIST_ROOM], event: 'auctionGroup:started', payload: event }];
}

function closed(house: House, auction: Auction): Message[] {
  const { group, number: id, cancelledAt } = auction;
  const payload = {
    id,
    isAuctionCanceled: auction.status === consts.CANCEL,
    cancelDate: cancelledAt && stamp(house, cancelledAt),
  };
  const own: Message = { rooms: roomsOf(auction), event: 'auction:closed', payload };
  if (!group) return [own, { rooms: [LIST_ROOM], event: 'private:closed', payload }];
  const isOpen = assetsOf(house, group).some(({ status }) => status === LIVE || status === UPCOMING);
  const end = {
    rooms: [roomOf(group), LIST_ROOM],
    event: 'auctionGroup:closed',
    payload: ofGroup(house, group),
  };
  return isOpen ? [own] : [own, end];
}

function bidPlaced(state: State, { auction, bid, newStep, isExtended }: Change & { type: 'bid' }): Message[] {
  const { house } = state;
  const { number: id, bidding, group } = auction;
  const details = { ...countsOf(auction), bid: bidView(house, auction, bid) };
  const created = {
    ...details,
    ...leftUntil(house, auction.endsAt),
    extendedTimeInMills: auction.endsAt + house.ahead,
    serverTimeOnExtension: house.now() + house.ahead,
  };
  const messages: Message[] = [{ rooms: [bidding], event: 'bid:create', payload: created }];
  if (newStep)
    messages.push({ rooms: [bidding], event: 'bid:increment', payload: { bid_increment: newStep } });
  if (group) {
    const payload = { id, ...details, noOfFollowers: followersOf({ state }, auction) };
    messages.push({ rooms: [roomOf(group)], event: 'bid:DetailsUpdated', payload });
  }
  return isExtended ? [...messages, ...extended(house, auction)] : messages;
}

function groupChanged(house: House, { type, group }: Change & { group: Group }): Message {
  const rooms = [roomOf(group), LIST_ROOM];
  const { number: id, isEditing } = group;
  return type === 'edited'
    ? { rooms, event: 'auctionGroup:action', payload: { id, isAuctionGroupEditModeOn: isEditing } }
    : { rooms, event: 'auctionGroup:unapproved', payload: { id, status: stateOf(house, group).status } };
}

/** What the rooms are told of a change. */
export function messagesOf(state: State, change: Change): Message[] {
  const { house } = state;
  if ('group' in change) return [groupChanged(house, change)];
  const { auction } = change;
  const { number: id, isEditing, status } = auction;
  const rooms = roomsOf(auction);
  switch (change.type) {
    case 'bid':
      return bidPlaced(state, change);
    case 'started':
      return started(house, auction);
    case 'extended':
      return extended(house, auction);
    case 'closed':
      return closed(house, auction);
    case 'edited':
      return [{ rooms, event: 'auction:action', payload: { id, isAuctionEditModeOn: isEditing } }];
    case 'unapproved':
      return [{ rooms, event: 'auction:unapproved', payload: { id, status } }];
  }
}

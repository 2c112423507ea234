import { consts } from '#/services/names/consts';
import { type Auction, assetsOf, type Group, type House } from './engine';

const { LIVE, UPCOMING, PAST, CANCEL } = consts;

/** A moment as the app is told it. */
export const stamp = ({ ahead }: House, time: number) => new Date(time + ahead).toISOString();
/** The server's time, and how long is left until another moment. */
export const leftUntil = ({ now, ahead }: House, time: number) => ({
  leftOverMs: now() + ahead,
  leftOverServerMs: Math.max(time - now(), 0),
});

/** When a live auction ends, and when one to come starts. */
export const turnOf = ({ status, startsAt, endsAt }: Pick<Auction, 'status' | 'startsAt' | 'endsAt'>) =>
  status === UPCOMING ? startsAt : endsAt;
const hasEnded = (status: string) => status === PAST || status === CANCEL;

export const timesOf = (house: House, auction: Auction) => ({
  startDate: stamp(house, auction.startsAt),
  endDate: stamp(house, auction.endsAt),
  cancelDate: auction.cancelledAt ? stamp(house, auction.cancelledAt) : undefined,
  ...(!hasEnded(auction.status) && leftUntil(house, turnOf(auction))),
});

/** What a group shows of its assets: the first status of these that one of them has, and that one's times. */
export function stateOf(house: House, group: Group) {
  const assets = assetsOf(house, group);
  const status =
    [LIVE, UPCOMING, PAST, CANCEL].find(each => assets.some(asset => asset.status === each)) ?? UPCOMING;
  const same = assets.filter(asset => asset.status === status);
  const startsAt = same.length ? Math.min(...same.map(asset => asset.startsAt)) : group.startsAt;
  const endsAt = same.length ? Math.max(...same.map(asset => asset.endsAt)) : group.startsAt;
  const cancelledAt = status === CANCEL ? same[0]?.cancelledAt : undefined;
  return { status: group.rejection ?? status, startsAt, endsAt, cancelledAt };
}
export const groupTimesOf = (house: House, group: Group) => {
  const { status, startsAt, endsAt, cancelledAt } = stateOf(house, group);
  return {
    startDate: stamp(house, startsAt),
    endDate: stamp(house, endsAt),
    cancelDate: cancelledAt ? stamp(house, cancelledAt) : undefined,
    ...(!hasEnded(status) && leftUntil(house, turnOf({ status, startsAt, endsAt }))),
  };
};

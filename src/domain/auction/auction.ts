import { strings } from '#/services/texts';

/** How long an auction still runs, as the server told it, and the phone's clock at that moment. */
export type TimePair = { leftOverMs: number; leftOverServerMs: number };
/** How far the phone's clock is ahead of the server's, and how long the question for the time took. */
export type Clock = { auctionTimeDifference?: number; apiTime?: number };

/** The latest moment that the server names in a response's `data`, which is a record or holds lists of them. */
export function latestMoment(data: unknown) {
  const records = [data, ...Object.values(data ?? {}).filter(Array.isArray)].flat() as (
    | Partial<TimePair>
    | undefined
  )[];
  return records.reduce(
    (latest, record) => Math.max(latest, record?.leftOverMs ?? latest),
    Number.NEGATIVE_INFINITY,
  );
}

export type TimeDifference = {
  /** As people read it: 1d 1h 1m 1s. */
  timeLeft: string;
  days: number;
  hours: number;
  minutes: number;
  seconds: number;
  /** It ends in this second. */
  isTimeLaps: boolean;
  /** It has ended. */
  isTimeError: boolean;
};

/** The countdown of an auction; its parts are below 0 once the end has passed. */
export function timeLeft(
  { leftOverMs, leftOverServerMs }: TimePair,
  { auctionTimeDifference = 0, apiTime = 0 }: Clock = {},
  now = Date.now(),
): TimeDifference {
  const left = (leftOverServerMs - (now - leftOverMs - auctionTimeDifference - apiTime)) / 1000;
  const days = Math.floor(left / 86_400);
  const hours = Math.floor((left % 86_400) / 3600);
  const minutes = Math.floor((left % 3600) / 60);
  const seconds = left > 0 ? Math.floor(left % 60) : 0;
  const parts = [days, hours, minutes, seconds];
  const text = [
    days > 0 ? strings('groupAssetTime.d', { count: days }) : '',
    ...(hours > 0 || days > 0 ? [hours + strings('groupAssetTime.h')] : []),
    minutes + strings('groupAssetTime.m'),
    seconds + strings('groupAssetTime.s'),
  ];
  return {
    timeLeft: text.join(' '),
    days,
    hours,
    minutes,
    seconds,
    isTimeLaps: parts.every(part => part === 0),
    isTimeError: parts.some(part => part < 0),
  };
}

/** An auction that is being edited, or that was rejected, alone or with its group. */
export type EditMarks = {
  isAuctionEditing?: boolean;
  isAuctionGroupEditing?: boolean;
  isAuctionReject?: boolean;
  isAuctionGroupReject?: boolean;
};

export const isAuctionNotComplete = (auction: EditMarks = {}) =>
  Boolean(
    auction.isAuctionEditing ||
      auction.isAuctionGroupEditing ||
      auction.isAuctionReject ||
      auction.isAuctionGroupReject,
  );

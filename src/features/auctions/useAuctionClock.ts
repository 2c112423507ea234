import { useRef, useState } from 'react';
import { useSeconds } from '#/components/pages/clocks';
import { type TimeDifference, type TimePair, timeLeft } from '#/domain/auction/auction';
import { isOpen } from '#/platform/life';
import { useApp, useAppDispatch } from '#/state/actions';
import { useOnFocus } from '#/state/useOnFocus';
import { getAuctionTimeDifference, selectClockAhead } from './state/support';

/** No second lasts so long, unless the phone's clock has been set or the phone has slept. */
const JUMP = 3000;

/**
 * For every page with countdowns: asks the server for its time on every visit, as one question may have failed, and whenever
 * the phone's clock has jumped.
 */
export function useServerTime() {
  const dispatch = useAppDispatch();
  const seenAt = useRef(0);
  const ask = () => {
    seenAt.current = Date.now();
    dispatch(getAuctionTimeDifference());
  };
  useOnFocus(ask);
  useSeconds(true, () => {
    if (!isOpen()) return;
    const now = Date.now();
    if (Math.abs(now - seenAt.current) > JUMP) ask();
    seenAt.current = now;
  });
}

/** What remains, renewed every second; undefined until the server has told it. Use it where the time is drawn. */
export function useTimeLeft(
  { leftOverMs, leftOverServerMs }: Partial<TimePair>,
  isRunning = true,
): TimeDifference | undefined {
  const auctionTimeDifference = useApp(selectClockAhead);
  const [now, setNow] = useState(Date.now);
  const isKnown = leftOverMs !== undefined && leftOverServerMs !== undefined;
  useSeconds(isRunning && isKnown, () => setNow(Date.now()));
  return isKnown ? timeLeft({ leftOverMs, leftOverServerMs }, { auctionTimeDifference }, now) : undefined;
}

/** Whether the time has run out. It draws its place again only then, so a whole page may ask. */
export function useHasEnded({ leftOverMs, leftOverServerMs }: Partial<TimePair>) {
  const ahead = useApp(selectClockAhead);
  const [ended, setEnded] = useState<number>();
  const isKnown = leftOverMs !== undefined && leftOverServerMs !== undefined;
  const end = isKnown ? leftOverMs + leftOverServerMs + ahead : undefined;
  // An answer from after the end brings a new pair, with nothing left.
  const hasEnded = isKnown && (leftOverServerMs <= 0 || end === ended);
  useSeconds(end !== undefined && !hasEnded, () => {
    if (end !== undefined && Date.now() >= end) setEnded(end);
  });
  return hasEnded;
}

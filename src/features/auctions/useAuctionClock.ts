import { useRef, useState } from 'react';
import { useSeconds } from '#/components/pages/clocks';
import { type TimeDifference, type TimePair, timeLeft } from '#/domain/auction/auction';
import { isOpen } from '#/platform/life';
import { useApp, useAppDispatch } from '#/state/actions';
import { useOnFocus } from '#/state/useOnFocus';
import { getAuctionTimeDifference, selectClockAhead } from './state/support';

/** When two ticks of a second lie so far apart, the phone has slept or somebody has set its clock. */
const JUMP = 3000;

/**
 * For every page with countdowns. Asks the server for its time on every visit, because an earlier request may have failed,
 * and whenever the phone's clock has jumped.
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

/** The time left, renewed every second; undefined until the server has told it. Use it only where the time is drawn. */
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

/** Whether the time has run out. Its component is drawn again only at that moment, so a whole page may call it. */
export function useHasEnded({ leftOverMs, leftOverServerMs }: Partial<TimePair>) {
  const ahead = useApp(selectClockAhead);
  const [ended, setEnded] = useState<number>();
  const isKnown = leftOverMs !== undefined && leftOverServerMs !== undefined;
  const end = isKnown ? leftOverMs + leftOverServerMs + ahead : undefined;
  // After the end, the server answers with a new pair that has no time left.
  const hasEnded = isKnown && (leftOverServerMs <= 0 || end === ended);
  useSeconds(end !== undefined && !hasEnded, () => {
    if (end !== undefined && Date.now() >= end) setEnded(end);
  });
  return hasEnded;
}

import { useEffect, useRef } from 'react';
import { useReducedMotion, useSharedValue, withTiming } from 'react-native-reanimated';

/** A finger that rests on the list moves it a little all the time. */
const TURN = 24;

/** From 0 to 1, how far a bar above a list has gone: it leaves while one reads on, and returns as soon as one turns back. */
export function useCollapse(height: number) {
  const away = useSharedValue(0);
  const isStill = useReducedMotion();
  const moved = useRef({ y: 0, turnedAt: 0, isAway: false });
  // A list that goes out of sight ends what moves there, and would come back with half a bar.
  useEffect(() => away.set(Number(moved.current.isAway)), [away]);
  return {
    away,
    onMove(y: number) {
      const { y: before, turnedAt, isAway } = moved.current;
      const isDown = y > before;
      const from = isDown === before > turnedAt ? turnedAt : before;
      const isFar = Math.abs(y - from) > TURN;
      const goes = y <= height ? false : isFar ? isDown : isAway;
      moved.current = { y, turnedAt: from, isAway: goes };
      if (goes !== isAway) away.set(withTiming(goes ? 1 : 0, { duration: isStill ? 0 : 220 }));
    },
  };
}

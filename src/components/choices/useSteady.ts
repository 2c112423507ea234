import { useLayoutEffect, useRef, useState } from 'react';

/**
 * One function for as long as the caller lives, which does what the newest handler does. The many rows or chips that
 * share it are then drawn again only when they change themselves. For presses, never for drawing.
 */
export function useSteady<Args extends unknown[]>(handler: (...args: Args) => void) {
  const newest = useRef(handler);
  useLayoutEffect(() => {
    newest.current = handler;
  });
  const [steady] = useState(
    () =>
      (...args: Args) =>
        newest.current(...args),
  );
  return steady;
}

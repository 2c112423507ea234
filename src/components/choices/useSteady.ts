import { useLayoutEffect, useRef, useState } from 'react';

/**
 * Returns a stable function that calls the latest handler, so that memoized rows or chips which
 * share it don't render again. For event handlers only; never call it while rendering.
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

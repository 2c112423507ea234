import { useEffect, useRef } from 'react';

/**
 * For requests of which only the newest counts. `begin()` outdates all earlier ones and returns a function that
 * tells whether its own is still the newest. Unmounting outdates them all.
 */
export function useNewest() {
  const count = useRef(0);
  useEffect(
    () => () => {
      count.current += 1;
    },
    [],
  );
  return function begin() {
    count.current += 1;
    const own = count.current;
    return () => own === count.current;
  };
}

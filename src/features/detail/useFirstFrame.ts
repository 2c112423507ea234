import { useEffect, useState } from 'react';

/** For how long a new page is only what was tapped, so that a tap is answered at once. */
const FIRST_FRAME = 50;

export function useFirstFrame() {
  const [isFirst, setIsFirst] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsFirst(false), FIRST_FRAME);
    return () => clearTimeout(timer);
  }, []);
  return isFirst;
}

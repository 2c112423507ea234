import { useEffect, useEffectEvent, useRef } from 'react';
import { useIsInFront } from '#/components/pages/useIsInFront';
import { useOnline } from '#/platform/life';
import { strings } from '#/services/texts';

/**
 * The "try again" of whatever could not be loaded, for a `Press` or a `Notice`. The connection presses it as well when it
 * returns, so never use it for what sends, pays or orders something.
 */
export const again = (ask: () => void) => ({
  text: strings('app.retry'),
  onPress: () => ask(),
  resumes: true,
});

/** Time for a page that loads by itself on reconnecting to take the button away, so that nothing is asked for twice. */
const OTHERS_FIRST = 100;

/** Calls back once the connection is back and the page is in front. */
export function Resume({ then }: { then: () => void }) {
  const isOnline = useOnline();
  const isInFront = useIsInFront();
  const isDue = useRef(false);
  const latest = useEffectEvent(then);
  useEffect(() => {
    if (!isOnline) isDue.current = true;
    if (!isDue.current || !isOnline || !isInFront) return;
    const timer = setTimeout(() => {
      isDue.current = false;
      latest();
    }, OTHERS_FIRST);
    return () => clearTimeout(timer);
  }, [isOnline, isInFront]);
  return null;
}

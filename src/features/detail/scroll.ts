import { createContext, use, useEffect, useEffectEvent } from 'react';
import type { NativeScrollEvent } from 'react-native';

type Listener = (event: NativeScrollEvent) => void;

/** The listeners to a detail page's scroll events. They are called directly, so scrolling renders nothing. */
export const ScrollListeners = createContext<Set<Listener> | undefined>(undefined);

export function useDetailScroll(listener: Listener) {
  const listeners = use(ScrollListeners);
  const latest = useEffectEvent(listener);
  useEffect(() => {
    const call: Listener = event => latest(event);
    listeners?.add(call);
    return () => void listeners?.delete(call);
  }, [listeners]);
}

/** The share of the content that has been scrolled into view. Only iOS tells where a fling will end. */
export const getScrollPercentage = ({
  layoutMeasurement,
  contentSize,
  contentOffset,
  targetContentOffset = contentOffset,
}: NativeScrollEvent) =>
  ((layoutMeasurement.height + Math.ceil(targetContentOffset.y)) / Math.ceil(contentSize.height)) * 100;

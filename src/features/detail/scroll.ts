import { createContext, type RefObject, use, useEffect, useEffectEvent, useRef } from 'react';
import type { NativeScrollEvent, ScrollView, View } from 'react-native';
import { HEADER_HEIGHT } from '#/components/headers/HeaderRow';
import { device } from '#/platform/device';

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

type Anchors = {
  calculatorRef: RefObject<View | null>;
  scrollToCalculator: () => void;
  scrollToTop: () => void;
  /** The page reports how far it has been scrolled. */
  moved: (y: number) => void;
  /** At once, by a distance: to keep in place what a change above it would move. */
  scrollBy: (distance: number) => void;
};

/** Lets a block scroll its page: to the mortgage calculator, or to the top. */
export const PageAnchors = createContext<Anchors | undefined>(undefined);

/** The value of `PageAnchors`, and the refs for the page's scroll view and its content. */
export function usePageAnchors() {
  const scrollRef = useRef<ScrollView>(null);
  const offset = useRef(0);
  const contentRef = useRef<View>(null);
  const calculatorRef = useRef<View>(null);
  const scrollToCalculator = () => {
    if (!contentRef.current) return;
    calculatorRef.current?.measureLayout(contentRef.current, (_x, top) =>
      scrollRef.current?.scrollTo({ y: top - device.insets.top - HEADER_HEIGHT }),
    );
  };
  const scrollToTop = () => scrollRef.current?.scrollTo({ y: 0, animated: false });
  const scrollBy = (distance: number) =>
    scrollRef.current?.scrollTo({ y: offset.current + distance, animated: false });
  const moved = (y: number) => {
    offset.current = y;
  };
  const anchor = { calculatorRef, scrollToCalculator, scrollToTop, moved, scrollBy };
  return { scrollRef, contentRef, anchor };
}

import { createContext, type RefObject, use, useEffect, useEffectEvent, useRef } from 'react';
import type { NativeScrollEvent, ScrollView, View } from 'react-native';
import { HEADER_HEIGHT } from '#/features/listings/widgets/header/DetailHeader';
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

/** Lets a block scroll its page: to the mortgage calculator, or to the top. */
export const PageAnchors = createContext<
  | { calculatorRef: RefObject<View | null>; scrollToCalculator: () => void; scrollToTop: () => void }
  | undefined
>(undefined);

/** The value of `PageAnchors`, and the refs for the page's scroll view and its content. */
export function usePageAnchors() {
  const scrollRef = useRef<ScrollView>(null);
  const contentRef = useRef<View>(null);
  const calculatorRef = useRef<View>(null);
  const scrollToCalculator = () => {
    if (!contentRef.current) return;
    calculatorRef.current?.measureLayout(contentRef.current, (_x, top) =>
      scrollRef.current?.scrollTo({ y: top - device.insets.top - HEADER_HEIGHT }),
    );
  };
  const scrollToTop = () => scrollRef.current?.scrollTo({ y: 0, animated: false });
  return { scrollRef, contentRef, anchor: { calculatorRef, scrollToCalculator, scrollToTop } };
}

import { useState } from 'react';
import { ScrollView, type View } from 'react-native';

/** What is less than a screen above or below the view is near. */
const AHEAD = '100% 0px';

function scrollerOf({ parentElement }: Element): Element | null {
  if (!parentElement || /auto|scroll/.test(getComputedStyle(parentElement).overflowY)) return parentElement;
  return scrollerOf(parentElement);
}

/** A page's scroll view: only phones must be told that it moves. */
export const NearScroll = ScrollView;

/** Whether a box is in view or close to it, or has been once; `box` is its ref. */
export function useNear() {
  const [isNear, setIsNear] = useState(!globalThis.IntersectionObserver);
  const box = (view: View | null) => {
    if (isNear || !view) return;
    const element = view as unknown as Element;
    const observer = new IntersectionObserver(
      entries => {
        if (entries.some(({ isIntersecting }) => isIntersecting)) setIsNear(true);
      },
      { root: scrollerOf(element), rootMargin: AHEAD },
    );
    observer.observe(element);
    return () => observer.disconnect();
  };
  return { box, isNear };
}

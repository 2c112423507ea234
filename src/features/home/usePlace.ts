import { useEffect, useRef } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';

/** How far the home page is scrolled, or was when it closed. */
let place = 0;

/**
 * The home page closes when it opens a tab. Whoever comes back finds it where they left it. The result is for its scroll
 * view.
 */
export function usePlace(isBack = false) {
  const view = useRef<ScrollView>(null);
  /** How far it is still to scroll: its parts come one by one, so it can't at once. */
  const due = useRef(isBack ? place : 0);
  useEffect(() => {
    place = due.current;
  }, []);
  return {
    ref: view,
    scrollEventThrottle: 32,
    onScroll({ nativeEvent: { contentOffset } }) {
      // A browser tells the end of a scroll late: a page that has closed meanwhile stands at its top.
      if (!view.current) return;
      place = contentOffset.y;
      if (place >= due.current) due.current = 0;
    },
    onContentSizeChange() {
      if (due.current) view.current?.scrollTo({ y: due.current, animated: false });
    },
    onTouchStart() {
      due.current = 0;
    },
  } satisfies ScrollViewProps & { ref: unknown };
}

import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { comeToFront } from './focus';
import { afterFrame } from './idle';

/** One of several pages that lie over each other: neither the keyboard nor a screen reader enters a covered one. */
export function Layer({ isCovered, children }: { isCovered: boolean; children: ReactNode }) {
  const layer = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const page = layer.current;
    // Only the box around it can have the focus, and outlasts all that the page shows while it loads.
    if (!page?.parentElement) return;
    if (isCovered) {
      const { activeElement: held } = document;
      if (page.parentElement.contains(held)) (held as HTMLElement).blur();
      // To make it inert, browsers go through all of a page. What covers it shows first.
      return afterFrame(() => {
        page.inert = true;
      });
    }
    page.inert = false;
    return comeToFront(page.parentElement);
  }, [isCovered]);
  return (
    <div ref={layer} aria-hidden={isCovered || undefined} style={{ display: 'contents' }}>
      {children}
    </div>
  );
}

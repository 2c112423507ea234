import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { comeToFront } from './focus';

/** One of several pages that lie over each other: neither the keyboard nor a screen reader enters a covered one. */
export function Layer({ isCovered, children }: { isCovered: boolean; children: ReactNode }) {
  const layer = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    // Only the box around it can have the focus, and outlasts all that the page shows while it loads.
    const box = layer.current?.parentElement;
    return isCovered || !box ? undefined : comeToFront(box);
  }, [isCovered]);
  return (
    <div ref={layer} inert={isCovered} style={{ display: 'contents' }}>
      {children}
    </div>
  );
}

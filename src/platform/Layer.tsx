import type { ReactNode } from 'react';

/** One of several pages that lie over each other: neither the keyboard nor a screen reader enters a covered one. */
export const Layer = ({ isCovered, children }: { isCovered: boolean; children: ReactNode }) => (
  <div inert={isCovered} style={{ display: 'contents' }}>
    {children}
  </div>
);

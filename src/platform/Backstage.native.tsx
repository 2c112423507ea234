import type { ReactNode } from 'react';

/** Phones would make views of what is drawn out of sight. */
export const Backstage = (_: { children: ReactNode; onDrawn: () => void }) => null;

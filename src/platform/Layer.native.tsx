import type { ReactNode } from 'react';

/** Phones take covered pages out of reach by themselves. */
export const Layer = ({ children }: { isCovered: boolean; children: ReactNode }) => children;

import { createContext, use } from 'react';

/** Whether another page lies over the one around; false for what belongs to no page. */
export const Covered = createContext(false);

/** For what moves or counts: a phone goes on drawing it beneath the page in front. */
export const useIsCovered = () => use(Covered);

/**
 * Changes whenever what was kept out of sight shows again. React hears of no change to a store or the window there, so
 * whoever follows one uses this too: it is then drawn anew, with what is true by now.
 */
export const Shows = createContext(0);

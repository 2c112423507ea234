import { createContext, use } from 'react';

/** Whether another page lies over the one around; false for what belongs to no page. */
export const Covered = createContext(false);

/** For what moves or counts: a phone goes on drawing it beneath the page in front. */
export const useIsCovered = () => use(Covered);

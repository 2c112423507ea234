import { eventsReducer, screenTrailReducer } from '#/services/screenTrail';

/** What the shell itself keeps in the store. */
export const shell = { slices: { eventsReducer, postPropertyReducer: screenTrailReducer } };

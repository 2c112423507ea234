import { eventsReducer, screenTrailReducer } from '#/services/screenTrail';
import { customIconReducer, fontFileSaga } from './state/glyphMap';

/** What the shell itself keeps in the store. */
export const shell = {
  slices: { customIconReducer, eventsReducer, postPropertyReducer: screenTrailReducer },
  watchers: [fontFileSaga],
};

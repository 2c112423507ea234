import { eventsReducer, screenTrailReducer } from '#/services/screenTrail';
import { appConfigReducer, appConfigSaga } from './state/appConfig';
import { customIconReducer, fontFileSaga } from './state/glyphMap';

/** What the shell itself keeps in the store. */
export const shell = {
  slices: { appConfigReducer, customIconReducer, eventsReducer, postPropertyReducer: screenTrailReducer },
  watchers: [appConfigSaga, fontFileSaga],
};

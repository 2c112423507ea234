import { eventsReducer, screenTrailReducer } from '#/services/screenTrail';
import { webPages } from './pages/webPages';
import { appConfigReducer, appConfigSaga } from './state/appConfig';

/** What the shell itself keeps in the store and shows. */
export const shell = {
  slices: { appConfigReducer, eventsReducer, postPropertyReducer: screenTrailReducer },
  watchers: [appConfigSaga],
  screens: webPages,
};

import { eventsReducer, screenTrailReducer } from '#/services/screenTrail';
import { appConfigReducer, appConfigSaga } from './state/appConfig';

/** What the shell itself keeps in the store. */
export const shell = {
  slices: { appConfigReducer, eventsReducer, postPropertyReducer: screenTrailReducer },
  watchers: [appConfigSaga],
};

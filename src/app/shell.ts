import { MorePage } from './pages/MorePage';
import { appConfigReducer, appConfigSaga } from './state/appConfig';

/** What the shell itself keeps in the store and shows. */
export const shell = {
  slices: { appConfigReducer },
  watchers: [appConfigSaga],
  screens: { MorePage },
};

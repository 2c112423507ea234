/*
 * Gathers the reducers and sagas of the insights feature into one object for registration.
 */
import { insightsSaga, propertyInsightsViewReducer, saveInsightsReducer } from './state/allowance';
import { userFeedbackReducer, userFeedbackSaga } from './state/feedback';

export const insights = {
  slices: { propertyInsightsViewReducer, saveInsightsReducer, userFeedbackReducer },
  watchers: [insightsSaga, userFeedbackSaga],
};

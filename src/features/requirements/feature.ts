import { joinReducers } from '#/state/slice';
import { agentsReducer, agentsSaga } from './state/agents';
import { feedbackReducer, feedbackSaga } from './state/feedback';
import { ownReducer, ownSaga } from './state/own';
import { shareYourRequirementReducer } from './state/places';
import { planReducer, planSaga } from './state/plan';
import { postsReducer, postsSaga } from './state/posts';
import { refreshSaga } from './state/refresh';
import { whatsAppRetargetingReducer, whatsAppRetargetingSaga } from './state/retargeting';

export const requirements = {
  slices: {
    shareYourRequirementReducer,
    whatsAppRetargetingReducer,
    postLiteReducer: joinReducers(joinReducers(postsReducer, ownReducer), agentsReducer),
    matchMakerReducer: joinReducers(planReducer, feedbackReducer),
  },
  watchers: [postsSaga, ownSaga, agentsSaga, planSaga, feedbackSaga, refreshSaga, whatsAppRetargetingSaga],
};

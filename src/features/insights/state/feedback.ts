import { delay, put, select } from 'redux-saga/effects';
import type { Id } from '#/domain/listing/listingRecord';
import type { Body } from '#/features/listings/state/detail/actions';
import { selectSession } from '#/features/session/selectors';
import { GET_USER_FEEDBACK_API_URL, SET_USER_FEEDBACK_API_URL } from '#/services/endpoints/insights';
import { type AppState, dataAction, plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';

export const FEEDBACK_LIKE = 'like';
export const FEEDBACK_DISLIKE = 'dislike';

/** Whether a listing's valuation looks right to the user. `feedbackState` is null once that was taken back. */
export type Feedback = {
  propId: Id;
  propIdentityTypeId: Id;
  feedbackState?: typeof FEEDBACK_LIKE | typeof FEEDBACK_DISLIKE | null;
};
type FeedbackList = { price_valuation_feedback?: readonly Feedback[] };

declare module '#/state/actions' {
  interface AppActions {
    USER_FEEDBACK_GIVEN: { data: Feedback };
    SET_USERFEEDBACK_PROPERTIES_DATA: { data: readonly Feedback[] };
    GET_USER_FEEDBACK_PROPERTIES_REQUEST: undefined;
    GET_USER_FEEDBACK_PROPERTIES_SUCCESS: { data?: Body<FeedbackList> };
    USER_FEEDBACK_SUBMIT_REQUEST: { data: { param: FeedbackList } };
  }
  interface AppState {
    userFeedbackReducer: FeedbackState;
  }
}

type FeedbackState = {
  /** A guest's feedback, until they sign in. */
  userFeedbackPropertiesData: readonly Feedback[];
  /** The server's list, as it was last fetched. */
  userFeedbackPropertiesList: readonly Feedback[];
  /** Feedback of this run that the server's list does not show yet. */
  pendingFeedback: readonly Feedback[];
};

/** Ids are compared strictly, as on the server. */
export const isPropertyExisting = (list: readonly Feedback[], id: Id) =>
  list.find(({ propId }) => propId === id);

const withFeedback = (list: readonly Feedback[], given: Feedback) =>
  isPropertyExisting(list, given.propId)
    ? list.map(held =>
        held.propId === given.propId ? { ...held, feedbackState: given.feedbackState } : held,
      )
    : [...list, given];

export const userFeedbackReducer = slice(
  {
    userFeedbackPropertiesData: [],
    userFeedbackPropertiesList: [],
    pendingFeedback: [],
  } as FeedbackState,
  {
    USER_FEEDBACK_GIVEN: ({ data }, held) => ({ pendingFeedback: withFeedback(held.pendingFeedback, data) }),
    SET_USERFEEDBACK_PROPERTIES_DATA: ({ data }) => ({ userFeedbackPropertiesData: data }),
    GET_USER_FEEDBACK_PROPERTIES_SUCCESS: (payload, { pendingFeedback }) => {
      const list = payload.data?.data?.price_valuation_feedback ?? [];
      return {
        userFeedbackPropertiesList: list,
        pendingFeedback: pendingFeedback.filter(
          ({ propId, feedbackState }) =>
            feedbackState !== (isPropertyExisting(list, propId)?.feedbackState ?? null),
        ),
      };
    },
  },
  {
    personal: ['userFeedbackPropertiesData', 'userFeedbackPropertiesList', 'pendingFeedback'],
    transient: ['pendingFeedback'],
  },
);

export const giveFeedback = dataAction('USER_FEEDBACK_GIVEN');
export const getUserFeedbackDataFromAPI = plainAction('GET_USER_FEEDBACK_PROPERTIES_REQUEST');
const handleUserFeedbackData = dataAction('SET_USERFEEDBACK_PROPERTIES_DATA');

/** Responses and the stored slice lose their `null` fields, which the server expects back. */
export const submitUserfeedBackDataToAPI = (list: readonly Feedback[]) =>
  dataAction('USER_FEEDBACK_SUBMIT_REQUEST')({
    param: {
      price_valuation_feedback: list.map(held => ({ ...held, feedbackState: held.feedbackState ?? null })),
    },
  });

const selectLocalFeedback = (state: AppState) => state.userFeedbackReducer.userFeedbackPropertiesData;

/** The list in force: the server's for a signed-in user, the device's for a guest, with the newest changes. */
export function selectFeedback(state: AppState) {
  const { userFeedbackPropertiesList, pendingFeedback } = state.userFeedbackReducer;
  const list = selectSession(state).isLoginDone ? userFeedbackPropertiesList : selectLocalFeedback(state);
  return pendingFeedback.reduce(withFeedback, list);
}

/** The server is given this long to store a change before its list is fetched again. */
const REFETCH_DELAY = 3000;
const isSignedIn = (state: AppState) => selectSession(state).isLoginDone;

export const userFeedbackSaga = watch({
  latest: {
    *USER_FEEDBACK_GIVEN(): Generator {
      const list = (yield select(selectFeedback)) as readonly Feedback[];
      if (!(yield select(isSignedIn))) return yield put(handleUserFeedbackData(list));
      yield put(submitUserfeedBackDataToAPI(list));
      yield delay(REFETCH_DELAY);
      if (yield select(isSignedIn)) yield put(getUserFeedbackDataFromAPI());
    },
    GET_USER_FEEDBACK_PROPERTIES_REQUEST: request({
      on: 'GET_USER_FEEDBACK_PROPERTIES_REQUEST',
      headers: 'listing',
      personal: true,
      send: api => api.get<Body<FeedbackList>>(GET_USER_FEEDBACK_API_URL),
      list: 'price_valuation_feedback',
      lacking: 'empty',
      success: data => ({ type: 'GET_USER_FEEDBACK_PROPERTIES_SUCCESS', payload: { data } }),
    }),
  },
  every: {
    // Whoever signs in brings along what they said as a guest. Later on the account knows better: it hears other phones too.
    *UPDATE_USER_LOGIN(): Generator {
      const list = (yield select(selectLocalFeedback)) as readonly Feedback[];
      if (!list.length || !(yield select(isSignedIn))) return;
      yield put(submitUserfeedBackDataToAPI(list));
      yield put(handleUserFeedbackData([]));
    },
    USER_FEEDBACK_SUBMIT_REQUEST: request({
      on: 'USER_FEEDBACK_SUBMIT_REQUEST',
      headers: 'listing',
      personal: true,
      send: (api, { payload }) => api.post<Body<unknown>>(SET_USER_FEEDBACK_API_URL, payload.data.param),
    }),
  },
});

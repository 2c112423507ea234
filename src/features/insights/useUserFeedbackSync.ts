import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { useToken } from '#/features/session/selectors';
import type { AppStore } from '#/state/store';
import {
  getUserFeedbackDataFromAPI,
  selectLocalFeedback,
  submitUserfeedBackDataToAPI,
} from './state/feedback';

const FETCH_DELAY = 1500;

/** With each new token, uploads the valuation feedback on the device and then fetches the server's list. */
export function useUserFeedbackSync() {
  const store = useStore() as AppStore;
  const token = useToken();
  useEffect(() => {
    if (!token) return;
    const local = selectLocalFeedback(store.getState());
    if (local.length) store.dispatch(submitUserfeedBackDataToAPI(local));
    const timer = setTimeout(() => store.dispatch(getUserFeedbackDataFromAPI()), FETCH_DELAY);
    return () => clearTimeout(timer);
  }, [token, store]);
}

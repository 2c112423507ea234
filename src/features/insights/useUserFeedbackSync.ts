import { useEffect } from 'react';
import { useToken } from '#/features/session/selectors';
import { useAppDispatch } from '#/state/actions';
import { getUserFeedbackDataFromAPI } from './state/feedback';

/** What a guest has brought along is stored by then. */
const FETCH_DELAY = 1500;

/** Fetches the valuation feedback of the account, at every start and with each new token. */
export function useUserFeedbackSync() {
  const dispatch = useAppDispatch();
  const token = useToken();
  useEffect(() => {
    if (!token) return;
    const timer = setTimeout(() => dispatch(getUserFeedbackDataFromAPI()), FETCH_DELAY);
    return () => clearTimeout(timer);
  }, [token, dispatch]);
}

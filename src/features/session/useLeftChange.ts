import { showSuccess, whenFailed } from '#/components/notices/outcomes';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import type { Answer } from '#/state/answersSlice';
import { createUserProfile } from './state/profile';

/**
 * For `left` of `useAnswer`, when the user has left the account form before the answer: tells them what has become of
 * their change, and reads the account again, because the page beneath has read it too early.
 */
export function useLeftChange() {
  const dispatch = useAppDispatch();
  const refresh = () => dispatch(createUserProfile());
  return ({ end, error }: Answer) => {
    if (end !== 'ok') return whenFailed(refresh)(error);
    showSuccess(strings('app.userTypeChangeInfo'));
    refresh();
  };
}

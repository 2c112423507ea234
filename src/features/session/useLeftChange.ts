import { showSuccess, whenFailed } from '#/components/notices/outcomes';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import type { Answer } from '#/state/answersSlice';
import { createUserProfile } from './state/profile';

/**
 * For `left` of `useAnswer`: tells whoever has left the account form early what has become of a change, and reads the
 * account again, which was asked for too soon.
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

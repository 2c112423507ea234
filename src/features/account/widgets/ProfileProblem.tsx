import { again } from '#/components/buttons/again';
import { Notice } from '#/components/notices/Notice';
import { failureText } from '#/components/notices/outcomes';
import { selectProfile } from '#/features/session/selectors';
import { useApp } from '#/state/actions';

/** Says that the person's record could not be refreshed; what was known of them stays on the page. */
export function ProfileProblem({ onRetry }: { onRetry: () => void }) {
  const problem = useApp(state => selectProfile(state).userProfileInfoError);
  return problem ? <Notice look="problem" text={failureText(problem)} action={again(onRetry)} /> : null;
}

import type { ReactNode } from 'react';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { useIsSignedIn } from '#/features/session/selectors';
import { useSignIn } from '#/features/session/signIn';
import { strings } from '#/services/texts';

/** Mounts its content only while somebody is signed in, so nothing that it holds outlives an expired session. */
export function SignedInOnly({ children }: { children: ReactNode }) {
  const isSignedIn = useIsSignedIn();
  const whenSignedIn = useSignIn();
  if (isSignedIn) return children;
  return (
    <OutcomePage
      frame="block"
      tone="empty"
      title={strings('EWallet.signInFirst')}
      buttons={[{ text: strings('EWallet.signIn'), onPress: () => whenSignedIn(() => {}) }]}
    />
  );
}

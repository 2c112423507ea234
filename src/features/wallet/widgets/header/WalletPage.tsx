import type { ComponentProps, ReactNode } from 'react';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Page } from '#/components/pages/Page';
import { useIsSignedIn } from '#/features/session/selectors';
import { useSignIn } from '#/features/session/signIn';
import { strings } from '#/services/texts';
import { EWalletHeader } from './EWalletHeader';

/**
 * A page below the wallet's header. Its content is mounted only while somebody is signed in, so nothing that it holds
 * outlives a session that expires under it.
 */
export function WalletPage({
  children,
  ...header
}: ComponentProps<typeof EWalletHeader> & { children: ReactNode }) {
  const isSignedIn = useIsSignedIn();
  const whenSignedIn = useSignIn();
  return (
    <Page>
      <EWalletHeader {...header} />
      {isSignedIn ? (
        children
      ) : (
        <OutcomePage
          frame="block"
          tone="empty"
          title={strings('EWallet.signInFirst')}
          buttons={[{ text: strings('EWallet.signIn'), onPress: () => whenSignedIn(() => {}) }]}
        />
      )}
    </Page>
  );
}

import type { ComponentProps, ReactNode } from 'react';
import { Page } from '#/components/pages/Page';
import { SignedInOnly } from '#/features/session/widgets/SignedInOnly';
import { EWalletHeader } from './EWalletHeader';

/** A signed-in user's page below the wallet's header. */
export const WalletPage = ({
  children,
  ...header
}: ComponentProps<typeof EWalletHeader> & { children: ReactNode }) => (
  <Page>
    <EWalletHeader {...header} />
    <SignedInOnly reason="signInTo.wallet">{children}</SignedInOnly>
  </Page>
);

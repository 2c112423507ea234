import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { NewHeader } from '#/components/headers/NewHeader';
import { Page } from '#/components/pages/Page';
import { PageFailure, PageLoader } from '#/components/pages/WebPage';
import type { auctionFaQ, getContactDetails } from '#/features/auctions/state/support';
import type { WalletAuctionContact, walletFaQ, walletWorks } from '#/features/wallet/state/content';
import { type AppState, useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { useOnFocus } from '#/state/useOnFocus';

type Loader =
  | typeof auctionFaQ
  | typeof getContactDetails
  | typeof WalletAuctionContact
  | typeof walletFaQ
  | typeof walletWorks;

/** One kind of managed content: what asks for it, and where the store holds it. */
export type Source<Content> = {
  load: Loader;
  read: (state: AppState) => Content | undefined;
};

type ContentPageProps<Content> = Source<Content> & {
  title: string;
  children: (content: Content) => ReactNode;
};

/** A titled page of managed content. What an earlier visit brought shows until the new response arrives. */
export function ContentPage<Content>({ title, load, read, children }: ContentPageProps<Content>) {
  const content = useApp(read);
  const { busy, send } = useAnswer(load.type);
  useOnFocus(() => send());
  return (
    <Page>
      <NewHeader handleBackNav title={title} />
      <View style={styles.rest}>
        {content ? children(content) : busy ? <PageLoader isLoading /> : <PageFailure onRetry={send} />}
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({ rest: { flex: 1 } });

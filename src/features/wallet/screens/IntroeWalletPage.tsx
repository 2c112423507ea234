import { StackActions } from '@react-navigation/native';
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useStore } from 'react-redux';
import { Loader } from '#/components/notices/Loader';
import { PageBody } from '#/components/pages/Page';
import { useIdentity, useIsSendingIdentity } from '#/features/identity/selectors';
import { useIdentityCheck } from '#/features/identity/useIdentityCheck';
import { useToken } from '#/features/session/selectors';
import { useProblem } from '#/features/session/signIn';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { type ParamsOf, routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import type { AppState } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { useOnFocus } from '#/state/useOnFocus';
import { useWalletEvent } from '../events';
import { holdsWallet } from '../state/walletReducer';
import { selectWallet } from '../state/walletState';
import { WalletPage } from '../widgets/header/WalletPage';
import { IntroeWalletFooter } from '../widgets/intro/IntroeWalletFooter';
import { WalletBenefits } from '../widgets/intro/WalletBenefits';

/** Presents the wallet and creates it, after the identity check. Whoever has one goes straight on to it. */
export function IntroeWalletPage({ route }: ScreenProps<'IntroeWalletPage'>) {
  const { navigateBackSource, ...params } = route?.params ?? {};
  return (
    <WalletPage screenType={consts.WALLET_INTRO} navigateBackSource={navigateBackSource}>
      <Introduction {...params} />
    </WalletPage>
  );
}

function Introduction({ isVerified, auctionId }: NonNullable<ParamsOf<'IntroeWalletPage'>>) {
  const store = useStore<AppState>();
  const navigation = useAppNavigation();
  const track = useWalletEvent();
  const { tell, clear } = useProblem();
  const token = useToken();
  const { isAbsherVerified } = useIdentity();
  const isSendingIdentity = useIsSendingIdentity();
  /** A wallet for a registration leads back past the page that asked for it. */
  const goOn = (params?: ParamsOf<'WalletDesign'>) =>
    auctionId ? navigation.dispatch(StackActions.pop(2)) : navigation.replace(routes.WALLET_DESIGN, params);
  const existing = useAnswer('WALLET_DETAILS_REQUEST', {
    ok(body) {
      if (!holdsWallet(body)) return;
      clear();
      goOn();
    },
  });
  const checkedToken = useRef<string>(undefined);
  useOnFocus(() => {
    if (checkedToken.current === token) return;
    checkedToken.current = token;
    existing.send();
  }, token);

  /** A creation without an answer may have gone through, and a second one would be refused. */
  const missed = (reason?: unknown) => {
    tell(reason);
    existing.send();
  };
  const creation = useAnswer('RADUZ_E_WALLET_CREATE_REQUEST', {
    ok({ status, message }) {
      if (!status) return missed(message);
      goOn({ showToast: true });
    },
    failed: missed,
  });
  const create = () => {
    if (!selectWallet(store.getState()).isWalletCreating) creation.send({ data: { auctionId } });
  };
  const startIdentityCheck = useIdentityCheck({ inApp: true, needs: 'identity', done: create });

  const isBusy = existing.busy || creation.busy || isSendingIdentity;
  return (
    <>
      <PageBody style={styles.body}>
        <WalletBenefits />
      </PageBody>
      <IntroeWalletFooter
        isBusy={isBusy}
        onCreate={() => {
          track(events.CREATE_WALLET_CLICKED);
          if (isVerified || isAbsherVerified) create();
          else startIdentityCheck();
        }}
      />
      <Loader isLoading={isBusy} />
    </>
  );
}

const styles = StyleSheet.create({ body: { padding: 0, paddingBottom: 24 } });

import { shallowEqual } from 'react-redux';
import type { Entrant } from '#/domain/auction/steps';
import { isUserAbsherVerified } from '#/domain/people/people';
import { selectSession } from '#/features/session/selectors';
import { selectWallet } from '#/features/wallet/state/walletState';
import { type AppState, useApp } from '#/state/actions';

/** What the signed-in person has of what an auction asks for. */
export function selectEntrant(state: AppState): Entrant {
  const { isLoginDone, loginObject } = selectSession(state);
  const { isWalletCreated, eWalletData } = selectWallet(state);
  return {
    isSignedIn: isLoginDone === true,
    isVerified: isUserAbsherVerified(loginObject),
    hasWallet: Boolean(isWalletCreated || eWalletData || loginObject?.isWallet),
  };
}

export const useEntrant = () => useApp(selectEntrant, shallowEqual);

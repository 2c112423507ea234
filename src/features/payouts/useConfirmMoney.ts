import { useRef } from 'react';
import { useStore } from 'react-redux';
import { useUser } from '#/features/session/selectors';
import { useSignInCode } from '#/features/session/signIn';
import { validateOTP } from '#/features/wallet/state/actions';
import { confirmPerson } from '#/platform/phone';
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import type { AppStore } from '#/state/store';

export type Confirmation = typeof consts.BIOMETRIC_SUCCESS | typeof consts.OTP_SUCCESS;

/** The pages that move money, each with the module that the wallet checks its code for. */
const MODULES = {
  [routes.WALLET_WITHDRAW_PAGE_ROUTE]: 'wallet-withdrawal',
  [routes.CONFIRM_PAYMENT]: 'auction-registration',
  // Its code goes to the sign-in check, which also renews the session.
  [routes.WALLET_WITHDRAW_REQUEST_PAGE]: undefined,
} as const;

type Step = {
  page: keyof typeof MODULES;
  /** What the code page says the code is for; a form that knows it only once it is sent tells `confirmMoney`. */
  codeText?: string;
  /** The step's own request is in flight. */
  isSending: boolean;
};

/**
 * `confirmMoney(send)` has the user prove who they are, by biometrics or else by a new one-time code, and then calls
 * `send` once. It does nothing while a confirmation or the step's request is under way, or once the session
 * has ended.
 */
export function useConfirmMoney({ page, codeText, isSending }: Step) {
  const { getState } = useStore() as AppStore;
  const navigation = useAppNavigation();
  const phoneNumber = useUser()?.phoneNumber ?? '';
  const code = useSignInCode();
  const isPrompting = useRef(false);
  const busy = isSending || code.busy;

  function askForCode(send: (by: Confirmation) => void, isWithdrawTxt?: string) {
    const module = MODULES[page];
    let isUsed = false;
    code.sendCode(phoneNumber, {
      LoginRequestSourceRoute: page,
      isWalleCreated: true,
      isWithdrawTxt,
      check: module && {
        type: validateOTP.type,
        payload: code => validateOTP({ param: { module, code } }).payload,
      },
      // biome-ignore lint/suspicious/noThenProperty: the code page's name for what follows
      then() {
        if (isUsed) return;
        isUsed = true;
        send(consts.OTP_SUCCESS);
      },
    });
  }

  async function confirmMoney(send: (by: Confirmation) => void, text = codeText) {
    if (busy || isPrompting.current) return;
    const { sessions } = getState().answers;
    const isSameSession = () => getState().answers.sessions === sessions;
    isPrompting.current = true;
    const answer = await confirmPerson(strings('EWallet.confirmPrompt'), strings('app.cancel')).catch(
      () => 'no',
    );
    isPrompting.current = false;
    if (!navigation.isFocused() || !isSameSession()) return;
    if (answer === 'yes') send(consts.BIOMETRIC_SUCCESS);
    else askForCode(by => isSameSession() && send(by), text);
  }

  return { confirmMoney, busy };
}

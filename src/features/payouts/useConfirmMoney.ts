import { useRef } from 'react';
import { useUser } from '#/features/session/selectors';
import { useSignInCode } from '#/features/session/signIn';
import { clearVerifyData, validateOTP } from '#/features/wallet/state/actions';
import { confirmPerson } from '#/platform/phone';
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';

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
  /** What the code page says the code is for. */
  codeText: string;
  /** The step's own request is in flight. */
  isSending: boolean;
};

/**
 * `confirmMoney(send)` has the user prove who they are, by biometrics or else by a new one-time code, and then calls
 * `send` once. It does nothing while a confirmation or the step's request is under way.
 */
export function useConfirmMoney({ page, codeText, isSending }: Step) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const phoneNumber = useUser()?.phoneNumber ?? '';
  const code = useSignInCode();
  const isPrompting = useRef(false);
  const busy = isSending || code.busy;

  function askForCode(send: (by: Confirmation) => void) {
    const module = MODULES[page];
    let isUsed = false;
    dispatch(clearVerifyData());
    code.sendCode(phoneNumber, {
      LoginRequestSourceRoute: page,
      isWalleCreated: true,
      isWithdrawTxt: codeText,
      check: module && {
        type: validateOTP.type,
        payload: code => validateOTP({ param: { module, code } }).payload,
      },
      // biome-ignore lint/suspicious/noThenProperty: the code page's name for what follows
      then() {
        if (isUsed) return;
        isUsed = true;
        dispatch(clearVerifyData());
        send(consts.OTP_SUCCESS);
      },
    });
  }

  async function confirmMoney(send: (by: Confirmation) => void) {
    if (busy || isPrompting.current) return;
    isPrompting.current = true;
    const answer = await confirmPerson(strings('EWallet.confirmPrompt')).catch(() => 'no');
    isPrompting.current = false;
    if (!navigation.isFocused()) return;
    if (answer === 'yes') send(consts.BIOMETRIC_SUCCESS);
    else askForCode(send);
  }

  return { confirmMoney, busy };
}

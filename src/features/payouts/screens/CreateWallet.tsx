import { CommonActions } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { Field } from '#/components/fields/Field';
import { useForm } from '#/components/fields/useForm';
import { NewHeader } from '#/components/headers/NewHeader';
import type { BubbleHandle } from '#/components/notices/Bubble';
import { Notice } from '#/components/notices/Notice';
import { showFailure } from '#/components/notices/outcomes';
import { Page, PageBody, PageFoot } from '#/components/pages/Page';
import { Sending } from '#/components/pages/Sending';
import { wholeIban } from '#/domain/money/iban';
import { bankDetailsValidSchema } from '#/domain/people/rules';
import { useWalletEvent } from '#/features/wallet/events';
import { fetchEWalletCreationData, stopLoader } from '#/features/wallet/state/actions';
import { useWallet } from '#/features/wallet/state/walletState';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { useBankName } from '../useBankName';
import { useHolderName } from '../useHolderName';
import { BankField, Consent, IbanField } from '../widgets/fields';

const RULES = bankDetailsValidSchema({ amount: false });
/** The server requires a branch and gets the same one for every bank. */
const branchName = 'Riyadh Bank';

function tell(reason?: unknown) {
  showFailure(reason);
}

/** Creates a wallet from the details of a bank account. Opened from an auction, it goes on to the registration. */
export function CreateWallet({ route }: ScreenProps<'CREATE_WALLET_PAGE_ROUTE'>) {
  const { parentRoute, accountName, bidDeposit, auctionId } = route?.params ?? {};
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const track = useWalletEvent();
  const holder = useHolderName();
  const consent = useRef<BubbleHandle>(null);
  const [isConfirmed, setIsConfirmed] = useState(false);

  const toRegistration = () => {
    // The registration takes the place of this form and of the page that opened it.
    navigation.dispatch(state => {
      const registration = { name: routes.CONFIRM_PAYMENT, params: { amount: bidDeposit, auctionId } };
      const below = state.routes.slice(0, Math.max(state.routes.length - 2, 1));
      return CommonActions.reset({ ...state, index: below.length, routes: [...below, registration] });
    });
  };
  const isWalletCreated = useWallet('isWalletCreated');
  const eWalletData = useWallet('eWalletData');
  const start = useEffectEvent(() => {
    dispatch(stopLoader());
    if (parentRoute && (isWalletCreated || eWalletData)) toRegistration();
  });
  useEffect(() => start(), []);

  const { busy, send } = useAnswer(fetchEWalletCreationData.type, {
    ok({ status, message }) {
      if (!status) {
        track(events.BANK_LINK_CONTINUE, { ewallet_status: consts.FALSE, failed_reason: message });
        return tell(message);
      }
      if (parentRoute) return toRegistration();
      track(events.BANK_LINK_CONTINUE, { ewallet_status: consts.SUCCESS });
      navigation.replace(routes.SUCCESS_WALLET_PAGE_ROUTE);
    },
    failed: tell,
  });

  const [iban, setIban] = useState('');
  const bank = useBankName(iban);
  const form = useForm(
    RULES,
    ({ AccountHolderName: accountHolderName }) => {
      if (!isConfirmed) return consent.current?.open();
      if (!bank.name) return bank.busy ? undefined : bank.lookUp();
      send({
        data: { reqParam: { accountHolderName, iban: wholeIban(iban), bankName: bank.name, branchName } },
      });
    },
    { start: { AccountHolderName: accountName ?? holder, IbanNumber: '' }, busy },
  );

  return (
    <Page>
      <NewHeader
        title={strings('EWallet.LinkBankAccount')}
        handleBackNav
        navigateBackSource={routes.INTRO_EWALLET_PAGE_ROUTE}
      />
      <PageBody style={styles.body}>
        <Notice look="good" text={strings('EWallet.LinkDescription')} style={styles.notice} />
        <Field label={strings('EWallet.AccountName')} {...form.field('AccountHolderName')} />
        <IbanField
          {...form.field('IbanNumber')}
          onChangeText={text => {
            setIban(text);
            form.set('IbanNumber', text);
          }}
        />
        <BankField bank={bank} />
      </PageBody>
      <PageFoot>
        <Consent ref={consent} isGiven={isConfirmed} onChange={setIsConfirmed} />
        <Press look="filled" text={strings('EWallet.continue')} disabled={busy} onPress={form.send} />
      </PageFoot>
      <Sending isOn={busy} />
    </Page>
  );
}

const styles = StyleSheet.create({
  body: { gap: 8 },
  notice: { marginBottom: 12 },
});

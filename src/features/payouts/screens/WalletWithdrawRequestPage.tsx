import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useStore } from 'react-redux';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Field } from '#/components/fields/Field';
import { useForm } from '#/components/fields/useForm';
import type { BubbleHandle } from '#/components/notices/Bubble';
import { Notice } from '#/components/notices/Notice';
import { PageBody, PageFoot } from '#/components/pages/Page';
import { Sending } from '#/components/pages/Sending';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { isComplete } from '#/domain/money/iban';
import { bankDetailsValidSchema } from '#/domain/people/rules';
import { typedIban } from '#/domain/typing/typed';
import { keepPayoutDraft, selectPayoutDraft } from '#/features/wallet/state/payoutAccount';
import { useWindowWidth } from '#/platform/windowSize';
import { cut } from '#/services/formats';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import type { AppStore } from '#/state/store';
import { useBankName } from '../useBankName';
import { useHolderName } from '../useHolderName';
import { type IbanStanding, useIbanCheck } from '../useIbanCheck';
import type { PayoutAccount } from '../usePayoutAccount';
import { storedProof, useProof } from '../useProof';
import { useSubmitPayout } from '../useSubmitPayout';
import { useWithdrawal } from '../useWithdrawal';
import { BankField, Consent, IbanField, WithdrawalField } from '../widgets/fields';
import { PayoutFrame } from '../widgets/PayoutFrame';
import { ProofField } from '../widgets/ProofField';

/** The payout account's form: with an amount for the first withdrawal, without one for a change of the account. */
export function WalletWithdrawRequestPage({ route }: ScreenProps<'WALLET_WITHDRAW_REQUEST_PAGE'>) {
  const isEdit = Boolean(route?.params?.isEditRequested);
  return (
    <PayoutFrame
      isEdit={isEdit}
      title={strings(isEdit ? 'EWallet.payoutAccount' : 'EWallet.withdrawTitle')}
      form={account => <BankDetailsForm account={account} isEdit={isEdit} />}
    />
  );
}

const RULES = bankDetailsValidSchema({ amount: false }).pick(['IbanNumber']);

/** The whole IBAN must fit beside the verify button. */
const ibanSize = (windowWidth: number) => (windowWidth < 350 ? 12 : windowWidth < 385 ? 14 : 16);

function BankDetailsForm({ account, isEdit }: { account: PayoutAccount; isEdit: boolean }) {
  const holder = useHolderName();
  const width = useWindowWidth();
  const { balance, problemOf } = useWithdrawal(account);
  const { submit, busy } = useSubmitPayout(account);
  const consent = useRef<BubbleHandle>(null);
  const [isConcede, setIsConcede] = useState(false);
  const store = useStore() as AppStore;
  const [draft] = useState(() => (isEdit ? {} : selectPayoutDraft(store.getState())));
  /** Undefined until it is typed or submitted, and without an error until then. */
  const [amount, setAmount] = useState(draft.amount);
  // A proof is about one IBAN: with an IBAN that was entered earlier comes its own, or none.
  const stored = draft.iban === undefined ? account.walletDocFile : undefined;
  const upload = useProof(stored ? storedProof(stored) : draft.proof);

  const form = useForm(RULES, () => undefined, {
    start: { IbanNumber: draft.iban ?? typedIban(account.iban ?? '') },
  });
  const ibanField = form.field('IbanNumber');
  const iban = ibanField.value;
  const proof = upload.proof?.reference ? upload.proof : undefined;
  useEffect(() => {
    if (!isEdit) store.dispatch(keepPayoutDraft({ amount, iban, proof }));
  }, [store, isEdit, amount, iban, proof]);
  const check = useIbanCheck(ibanField.value, account);
  const bank = useBankName(ibanField.value);

  const onSubmit = () => {
    form.send();
    setAmount(amount ?? '');
    if (!form.isValid || check.isChecking || bank.busy) return;
    if (!bank.name) bank.lookUp();
    if (!check.isVerified && !check.isByProof) return check.problem ? undefined : check.demand();
    // The server forgets the proof of the account that it keeps, unless a change names it again.
    const kept = isEdit && check.iban === account.iban ? account.walletDocFile : undefined;
    const walletDoc = check.isByProof ? upload.proof?.reference : (kept ?? '');
    if (walletDoc === undefined) return upload.demand();
    if (!isEdit && problemOf(amount ?? '')) return;
    if (!isConcede) return consent.current?.open();
    // A failed lookup must not erase the name of the stored account's bank.
    const bankName = bank.name || (check.iban === account.iban && account.bankName) || '';
    submit({ walletDoc, iban: check.iban, bankName, isConcede }, isEdit ? undefined : amount);
  };

  return (
    <>
      <PageBody style={styles.body}>
        {isEdit ? null : (
          <WithdrawalField
            balance={balance}
            value={amount ?? ''}
            error={amount === undefined || busy ? '' : problemOf(amount)}
            onChangeText={setAmount}
          />
        )}
        <Field editable={false} label={strings('EWallet.AccountName')} value={cut(holder, 38, 35)} error="" />
        <IbanField
          {...ibanField}
          error={ibanField.error || check.problem}
          info={check.hasJustPassed ? strings('EWallet.ibanSuccessMessage') : null}
          end={isComplete(ibanField.value) && !check.isByProof ? <Verify check={check} /> : null}
          inputStyle={{ fontSize: ibanSize(width) }}
          onChangeText={text => {
            // The server's proof is about the stored IBAN.
            if (text !== ibanField.value && upload.proof && !upload.proof.uri) upload.remove();
            ibanField.onChangeText(text);
          }}
        />
        <BankField bank={bank} />
        {check.isOffline ? (
          <Notice isUrgent look="warning" text={strings('EWallet.verifyApiIbanError')} />
        ) : null}
        {check.isByProof ? <ProofField upload={upload} /> : null}
      </PageBody>
      <PageFoot style={styles.foot}>
        <Consent ref={consent} isGiven={isConcede} onChange={setIsConcede} />
        <Press
          look="filled"
          text={strings(isEdit ? 'EWallet.saveAccount' : 'EWallet.submitRequest')}
          disabled={busy}
          onPress={onSubmit}
        />
      </PageFoot>
      <Sending isOn={busy} />
    </>
  );
}

const Verify = ({ check }: { check: IbanStanding }) =>
  check.isVerified ? (
    <Glyph name={ICONOGRAPHY.CHECK_CIRCLE} size={20} color={tone.green} />
  ) : (
    <Press
      aria-label={strings('EWallet.verify')}
      text={check.isChecking ? null : strings('EWallet.verify')}
      busy={check.isChecking}
      onPress={check.verify}
      textStyle={styles.verify}
    />
  );

const styles = StyleSheet.create({
  body: { gap: 8 },
  foot: { gap: 4, paddingTop: 4 },
  verify: fontSize.fontSizeRegular(),
});

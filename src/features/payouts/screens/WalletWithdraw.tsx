import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Notice } from '#/components/notices/Notice';
import { failureText, showFailure } from '#/components/notices/outcomes';
import { PageBody, PageFoot } from '#/components/pages/Page';
import { Sending } from '#/components/pages/Sending';
import { Picture } from '#/components/pictures/Picture';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { Text } from '#/components/words/Text';
import { amountText, readAmount, withCurrency } from '#/domain/money/money';
import { useWalletEvent } from '#/features/wallet/events';
import { getWithDrawStatus, paymentWithDrawRequest } from '#/features/wallet/state/actions';
import { selectIsPayoutSending, selectProof } from '#/features/wallet/state/payoutAccount';
import { BalanceLine } from '#/features/wallet/widgets/money/BalanceLine';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { OK } from '#/state/request';
import { type Confirmation, useConfirmMoney } from '../useConfirmMoney';
import type { PayoutAccount } from '../usePayoutAccount';
import { accountText, useWithdrawal } from '../useWithdrawal';
import { WithdrawalField } from '../widgets/fields';
import { PayoutFrame } from '../widgets/PayoutFrame';
import { WalletAccountDetail } from '../widgets/WalletAccountDetail';

/** A withdrawal to the verified payout account. */
export const WalletWithdraw = () => (
  <PayoutFrame
    title={strings('EWallet.withdrawTitle')}
    form={(account, know) => <AmountForm account={account} know={know} />}
  />
);

type Props = { account: PayoutAccount; know: (account: PayoutAccount) => void };

function AmountForm({ account, know }: Props) {
  const track = useWalletEvent(consts.PROFILE);
  const { balance, source, problemOf, sending, failed, showReceipt } = useWithdrawal(account);
  const uploaded = useApp(selectProof);
  // The last upload may belong to a change of the account that the user gave up.
  const walletDoc = uploaded?.includes(account.walletDocFile ?? '') ? uploaded : undefined;
  const details = useRef<SheetHandle>(null);
  /** What the user has confirmed: the amount, and the account that the page showed them. */
  const confirmed = useRef<{ by?: Confirmation; amount: number; iban?: string }>({ amount: 0 });
  /** Nothing was withdrawn, because the server has another account by now. */
  const [isChanged, setIsChanged] = useState(false);
  /** The typed amount. It is undefined, and shows no error, until the user types or submits. */
  const [text, setText] = useState<string>();

  const payee = accountText(account.iban, account.bankName);
  const report = (outcome: object) =>
    track(events.WITHDRAW_STATUS, { ...outcome, transaction_through: confirmed.current.by });
  const fail = (reason?: unknown, status?: number) => {
    report({ failed_reason: reason && failureText(reason) });
    failed(reason, status);
  };
  const withdrawal = useAnswer(paymentWithDrawRequest.type, {
    ok(body) {
      if (body.status !== true) return fail(body.message, OK);
      report({ payment_status: body.status });
      showReceipt(body.data ?? {});
    },
    failed: (reason, _, status) => fail(reason, status),
  });
  // The request for a withdrawal names no account: the money goes to the one that the server has then.
  const payeeNow = useAnswer(getWithDrawStatus.type, {
    ok({ data = {}, message }) {
      const { amount, iban } = confirmed.current;
      if (!data.iban) return void showFailure(message);
      if (data.iban === iban) {
        sending(amount, iban);
        return withdrawal.send({ data: { body: { walletDoc, amount, ...source } } });
      }
      know({ ...data, payouts: account.payouts });
      setIsChanged(true);
    },
    failed: showFailure,
  });
  const { confirmMoney, busy } = useConfirmMoney({
    page: routes.WALLET_WITHDRAW_PAGE_ROUTE,
    isSending: useApp(selectIsPayoutSending) || payeeNow.busy,
  });

  const submit = () => {
    setText(text ?? '');
    const amount = readAmount(text ?? '');
    if (busy || !amount || problemOf(text ?? '')) return;
    track(events.SUBMIT_REQUEST_CLICKED, { iban_verify_status: consts.TRUE, amount });
    confirmMoney(
      by => {
        confirmed.current = { by, amount, iban: account.iban };
        setIsChanged(false);
        payeeNow.send({ data: { body: source } });
      },
      strings('EWallet.otpProcessWithdraw', { amount: withCurrency(amountText(amount)), account: payee }),
    );
  };

  return (
    <>
      <PageBody style={styles.body}>
        <View style={styles.balance}>
          <BalanceLine label={strings('EWallet.currentBalance')} amount={balance} />
        </View>
        <WithdrawalField
          value={text ?? ''}
          error={text === undefined || busy ? '' : problemOf(text)}
          onChangeText={setText}
        />
        {isChanged ? <Notice isUrgent look="warning" text={strings('EWallet.accountChanged')} /> : null}
        <Text style={styles.payee}>{strings('EWallet.withdrawTo', { account: payee })}</Text>
        <Press
          text={strings('EWallet.viewAccDet')}
          onPress={() => details.current?.open()}
          style={styles.link}
        >
          <Picture source={ICONOGRAPHY.CHEVRONRIGHT} size={12} tint={tone.accent} mirror="rtl" />
        </Press>
      </PageBody>
      <PageFoot>
        <Press look="filled" text={strings('EWallet.submitRequest')} disabled={busy} onPress={submit} />
      </PageFoot>
      <WalletAccountDetail ref={details} account={account} />
      <Sending isOn={busy} />
    </>
  );
}

const styles = StyleSheet.create({
  body: { gap: 8 },
  balance: { marginBottom: 16, padding: 16, borderRadius: 16, backgroundColor: tone.page },
  payee: { color: tone.quiet },
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 6 },
});

import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { again } from '#/components/buttons/again';
import { NewHeader } from '#/components/headers/NewHeader';
import { Loader } from '#/components/notices/Loader';
import { showProblem } from '#/components/notices/outcomes';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Page } from '#/components/pages/Page';
import { placeholder } from '#/components/skeletons/Skeleton';
import { bar, shimmer } from '#/components/skeletons/shapes';
import { amountText, withCurrency } from '#/domain/money/money';
import { PAYOUT, payoutOutcome, type SentPayout } from '#/domain/money/payout';
import { SignedInOnly } from '#/features/session/widgets/SignedInOnly';
import { useTeller, useUnsettled } from '#/features/unsettled/unsettled';
import { selectIsPayoutSending } from '#/features/wallet/state/payoutAccount';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { type PayoutAccount, usePayoutAccount } from '../usePayoutAccount';
import { useWithdrawal } from '../useWithdrawal';

const WithdrawRequestSkeleton = placeholder(
  shimmer([bar(120, 12, 0, 5), bar(172, 12, 6, 5), bar('100%', 48, 24, 12)], { padding: 16 }),
);

type Props = {
  /** The form calls `know` when it has loaded a newer account itself. */
  form: (account: PayoutAccount, know: (account: PayoutAccount) => void) => ReactNode;
  /** The form only changes the account, and withdraws nothing. */
  isEdit?: boolean;
};

/** A page whose form needs the balance and the payout account. */
export const PayoutFrame = ({ title, ...form }: Props & { title: string }) => (
  <Page>
    <NewHeader title={title} handleBackNav />
    <SignedInOnly reason="signInTo.wallet">
      <WithAccount {...form} />
    </SignedInOnly>
  </Page>
);

function WithAccount({ form, isEdit }: Props) {
  const { account, setAccount, readAt, isLoading, retry } = usePayoutAccount();
  const { sent } = useUnsettled<SentPayout>(PAYOUT);
  useTeller(PAYOUT);
  const isSending = useApp(selectIsPayoutSending);
  if (account && sent && !isSending && !isEdit)
    return <InDoubt sent={sent} account={account} readAt={readAt} isLoading={isLoading} onCheck={retry} />;
  if (account) return form(account, setAccount);
  if (isLoading) return <WithdrawRequestSkeleton />;
  return (
    <OutcomePage
      frame="body"
      tone="problem"
      title={strings('app.somethingWentWrong')}
      buttons={[again(retry)]}
    />
  );
}

type Doubt = {
  sent: SentPayout & { sentAt: number };
  account: PayoutAccount;
  readAt: number;
  isLoading: boolean;
  onCheck: () => void;
};

/** Replaces the form while nobody knows whether a withdrawal was made: a second one might pay twice. */
function InDoubt({ sent, account, readAt, isLoading, onCheck }: Doubt) {
  const { showReceipt } = useWithdrawal(account);
  const { settle } = useUnsettled(PAYOUT);
  // Only an account that is loaded from now on counts: an earlier one may be older than the withdrawal. The
  // times don't tell which is older, because somebody may have set the phone's clock meanwhile.
  const [before] = useState(readAt);
  const isFresh = readAt !== before;
  const outcome = isFresh ? payoutOutcome(sent, account, readAt) : undefined;
  const amount = withCurrency(amountText(sent.amount));
  const end = useEffectEvent(() => {
    if (outcome === 'made') return showReceipt({ amount: sent.amount, id: account.requestId });
    settle();
    showProblem(strings('EWallet.payoutMissing', { amount }));
  });
  useEffect(() => {
    if (outcome) end();
  }, [outcome]);
  const check = useEffectEvent(onCheck);
  useEffect(() => {
    if (!isFresh) check();
  }, [isFresh]);
  return (
    <>
      <OutcomePage
        frame="body"
        tone="waiting"
        title={strings('EWallet.payoutUnconfirmed')}
        lines={[strings('EWallet.payoutUnconfirmedText', { amount })]}
        buttons={[{ text: strings('payment.checkAgain'), onPress: onCheck }]}
      />
      <Loader isLoading={isLoading} />
    </>
  );
}

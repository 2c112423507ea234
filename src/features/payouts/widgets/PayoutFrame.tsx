import type { ReactNode } from 'react';
import { NewHeader } from '#/components/headers/NewHeader';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Page } from '#/components/pages/Page';
import { placeholder } from '#/components/skeletons/Skeleton';
import { bar, shimmer } from '#/components/skeletons/shapes';
import { SignedInOnly } from '#/features/session/widgets/SignedInOnly';
import type { WithdrawStatus } from '#/features/wallet/state/actions';
import { strings } from '#/services/texts';
import { usePayoutAccount } from '../usePayoutAccount';

const WithdrawRequestSkeleton = placeholder(
  shimmer([bar(120, 12, 0, 5), bar(172, 12, 6, 5), bar('100%', 48, 24, 12)], { padding: 16 }),
);

type Props = { form: (account: WithdrawStatus) => ReactNode };

/** A page whose form needs the balance and the payout account. */
export const PayoutFrame = ({ title, form }: Props & { title: string }) => (
  <Page>
    <NewHeader title={title} handleBackNav />
    <SignedInOnly>
      <WithAccount form={form} />
    </SignedInOnly>
  </Page>
);

function WithAccount({ form }: Props) {
  const { account, isLoading, retry } = usePayoutAccount();
  if (account) return form(account);
  if (isLoading) return <WithdrawRequestSkeleton />;
  return (
    <OutcomePage
      frame="block"
      tone="problem"
      title={strings('app.somethingWentWrong')}
      buttons={[{ text: strings('app.retry'), onPress: retry }]}
    />
  );
}

import { type ComponentType, useEffect, useState } from 'react';
import { PAYOUT } from '#/domain/money/payout';
import { LeftDeposit } from '#/features/auctionEntry/LeftDeposit';
import { LeftCheck } from '#/features/identity/LeftCheck';
import { IDENTITY_CHECK } from '#/features/identity/state/nationalId';
import { LeftCommission, LeftInsights, LeftSubscription } from '#/features/payments/leftOrders';
import { depositOrder, reservationOrder } from '#/features/payments/state/checkout';
import { commissionOrder, subscriptionOrder } from '#/features/payments/state/listingPayment';
import { insightsOrder } from '#/features/payments/state/purchase';
import { LeftPayout } from '#/features/payouts/LeftPayout';
import { LeftPurpose } from '#/features/posting/LeftPurpose';
import { PURPOSE } from '#/features/posting/state/purpose';
import { LeftHold, LeftReservation } from '#/features/reservations/left';
import { HOLD } from '#/features/reservations/state/hold';
import { LeftNews } from '#/features/unsettled/LeftNews';
import { selectLeftOpen } from '#/features/unsettled/unsettled';
import { useApp } from '#/state/actions';

/** The component that asks the server how each kind ended, and tells the user. Other kinds are left to their pages. */
const KINDS: Record<string, ComponentType<{ item: string }> | undefined> = {
  [reservationOrder.kind]: LeftReservation,
  [HOLD]: LeftHold,
  [depositOrder.kind]: LeftDeposit,
  [commissionOrder.kind]: LeftCommission,
  [subscriptionOrder.kind]: LeftSubscription,
  [insightsOrder.kind]: LeftInsights,
  [IDENTITY_CHECK]: LeftCheck,
  [PAYOUT]: LeftPayout,
  [PURPOSE]: LeftPurpose,
};

/**
 * Looks after orders and the like that have no verdict and no open page. It asks the server how they ended when the app
 * starts, when the user comes back to the app, and as soon as their page closes.
 */
export function LeftOpen() {
  const left = useApp(selectLeftOpen);
  // After a sign-in an open page shows again, and only then reports itself (`useTeller`). So this waits for one render.
  const [due, setDue] = useState('');
  useEffect(() => setDue(left), [left]);
  const asking = left.split('\n').map(line => {
    if (!due.split('\n').includes(line)) return null;
    const [kind = '', ...item] = line.split(' ');
    const Left = KINDS[kind];
    return Left ? <Left key={line} item={item.join(' ')} /> : null;
  });
  return (
    <>
      {asking}
      <LeftNews />
    </>
  );
}

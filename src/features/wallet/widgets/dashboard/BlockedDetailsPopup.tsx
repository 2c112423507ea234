/*
 * Shows a sheet with the deposits that are currently held. `Holds` asks for the movements with a
 * deposit status, lets `standingHolds` pick from the response, and keeps the result in its own
 * component state. That one state value decides between skeleton, failure page and list, and
 * resetting it is what starts a new attempt.
 */
import { type Ref, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { again } from '#/components/buttons/again';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { PageBody } from '#/components/pages/Page';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { dateLine } from '#/domain/money/money';
import {
  DEPOSIT_STATUSES,
  getAmountStatus,
  getAuctionIDText,
  isBookingDeposit,
  movementOf,
  standingHolds,
  type WalletTransaction,
} from '#/domain/money/movements';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { getMovements } from '../../state/actions';
import { selectContactNumber } from '../../state/content';
import { HelpLine } from '../details/HelpLine';
import { MoneyRow } from '../money/MoneyRow';
import { MoneyRowSkeleton } from '../placeholders';

/** The deposits that make up the blocked amount. */
export const BlockedDetailsPopup = ({ ref }: { ref?: Ref<SheetHandle> }) => (
  <Sheet
    ref={ref}
    testID="blockedDetailsPopup"
    title={strings('EWallet.blockedDetails')}
    closesOnDrag={false}
  >
    <Holds />
  </Sheet>
);

/**
 * One deposit as a row. The auction line and the transaction line become empty strings when the
 * entry lacks the value, and the last line depends on whether the deposit belongs to a booking.
 */
function Hold({ entry }: { entry: WalletTransaction }) {
  const { id, status, productId, createdAt, amount } = entry;
  const { glyph, hue } = movementOf(status);
  return (
    <MoneyRow
      glyph={glyph}
      hue={hue}
      title={getAmountStatus(status)}
      lines={[
        productId ? `${getAuctionIDText(entry)} ${productId}` : '',
        id ? `${strings('EWallet.transactionId')}: ${id}` : '',
        dateLine(createdAt),
        strings(isBookingDeposit(entry) ? 'EWallet.bookingNote' : 'EWallet.blockedNote'),
      ]}
      amount={amount}
    />
  );
}

function Holds() {
  const number = useApp(selectContactNumber);
  // Undefined means that the response is awaited, 'failed' that the request failed, and an array
  // that it was answered, even if the array is empty.
  const [holds, setHolds] = useState<WalletTransaction[] | 'failed'>();
  // A response without data or without a history gives an empty list, not the failure page.
  const { send } = useAnswer(getMovements.type, {
    ok: body => setHolds(standingHolds(body.data?.walletTransactionHistory ?? [])),
    failed: () => setHolds('failed'),
  });
  // An effect event keeps `load` out of the dependencies. The effect below would otherwise have to
  // list a function that is new on every render.
  const load = useEffectEvent(() => send({ status: DEPOSIT_STATUSES }));
  // Runs on mount and whenever `holds` changes, but sends only while it is undefined. The retry
  // button sets it back to undefined, which brings back the skeleton and sends the request again.
  // An empty array is truthy, so a user without deposits doesn't cause an endless round of
  // requests.
  useEffect(() => {
    if (!holds) load();
  }, [holds]);

  return (
    <PageBody style={styles.body}>
      <View testID="dropDownMainView">
        {holds === undefined ? (
          <MoneyRowSkeleton />
        ) : holds === 'failed' ? (
          <OutcomePage
            frame="sheet"
            tone="problem"
            title={strings('app.somethingWentWrong')}
            buttons={[again(() => setHolds(undefined))]}
          />
        ) : (
          holds.map(entry => <Hold key={entry.id} entry={entry} />)
        )}
      </View>
      <HelpLine number={number} />
    </PageBody>
  );
}

const styles = StyleSheet.create({ body: { paddingHorizontal: 0, paddingTop: 0 } });

import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { showBanner } from '#/components/notices/Banner';
import { Loader } from '#/components/notices/Loader';
import { failureText, showFailure } from '#/components/notices/outcomes';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import type { Id } from '#/domain/listing/listingRecord';
import type { BookingTransactionDetail } from '#/domain/reservation/booking';
import type { ReservedKind } from '#/domain/reservation/reservation';
import { useDoor } from '#/features/session/useDoor';
import { myBookingTransactionHistory } from '#/features/wallet/state/bookingHistory';
import { walletHelpSupport } from '#/features/wallet/state/content';
import { testIds } from '#/services/names/testIds';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { BookingHistory } from './BookingHistory';

export type HistoryHandle = { open: (bookingId: Id, kind: ReservedKind) => void };

/** The payments and refunds of a booking. `open` fetches them; the sheet shows once the response has brought some. */
export function TransactionDetailsMyBookings({ ref }: { ref: Ref<HistoryHandle> }) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const go = useDoor();
  const sheet = useRef<SheetHandle>(null);
  const [kind, setKind] = useState<ReservedKind>('plot');
  const [shown, setShown] = useState<{ requestId: Id; detail: BookingTransactionDetail }>();

  const history = useAnswer(myBookingTransactionHistory.type, {
    ok({ data }, { payload }) {
      if (!navigation.isFocused()) return;
      if (!data?.transactions?.length)
        return showBanner({ title: strings('EWallet.noHistory'), kind: 'news', autoHide: true });
      setShown({ requestId: payload.data.param.bookingId, detail: data });
      sheet.current?.open();
    },
    failed(error) {
      showBanner({
        title: failureText(error),
        text: strings('masterplanWallet.historyFailed'),
        autoHide: true,
      });
    },
  });
  useImperativeHandle(ref, () => ({
    open(bookingId, ofKind) {
      setKind(ofKind);
      history.send({ data: { param: { bookingId } } });
      dispatch(walletHelpSupport());
    },
  }));
  useEffect(() => {
    const listener = AppState.addEventListener('change', () => sheet.current?.close());
    return () => listener?.remove();
  }, []);

  const openItem = () => {
    const { unitId, parentId } = shown?.detail.basicDetails ?? {};
    if (!unitId || !parentId) return showFailure();
    sheet.current?.close();
    go(kind, { id: unitId, compoundId: parentId });
  };
  return (
    <>
      <Loader isLoading={history.busy} />
      <Sheet
        ref={sheet}
        title={strings('EWallet.transactionDetails')}
        testID={testIds.transactionDetailsPopup}
        closesOnDrag={false}
      >
        {shown ? <BookingHistory {...shown} kind={kind} onReference={openItem} /> : null}
      </Sheet>
    </>
  );
}

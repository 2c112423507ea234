/*
 * Asks whether a listing has been sold or rented and, on a yes, sends the request that marks it.
 * The listing's purpose picks the question and the events from `DEALS`. A yes keeps the sheet open
 * with a spinner until `useAnswer` reports the response; a no closes it at once. On success the
 * parent gets the values that were stored when the request was sent, not those of the listing now
 * selected.
 */
import { type RefObject, useRef } from 'react';
import { QuestionMarkSVG } from '#/components/assets/drawings';
import { isSignOut, whenFailed } from '#/components/notices/outcomes';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { isForRent } from '#/domain/myListings/card';
import type { MyListing } from '#/domain/myListings/records';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { useAnswer } from '#/state/answers';
import { markPropertySoldOrRented } from '../../state/actions';
import { YesNoSheet } from './YesNoSheet';

/**
 * Both deals have the same shape, so the component reads `deal.yes` and `deal.no` without asking
 * which one it has. Each answer logs two events.
 */
const DEALS = {
  rented: {
    question: 'postProperty.item.rentedQuestion',
    yes: [events.MP_RENTEDSELVAR_YES, events.MYPROPERTIES_MARKRENTED_DONE],
    no: [events.MP_RENTEDSELVAR_NO, events.MYPROPERTIES_MARKRENTED_DECLINED],
  },
  sold: {
    question: 'postProperty.item.soldQuestion',
    yes: [events.MP_SOLDSELVAR_YES, events.MYPROPERTIES_MARKSOLD_DONE],
    no: [events.MP_SOLDSELVAR_NO, events.MYPROPERTIES_MARKSOLD_DECLINED],
  },
} as const;

type MarkedListing = { id: string; RentedFlag: boolean };
type Props = {
  ref: RefObject<SheetHandle | null>;
  listing: MyListing;
  onMarked: (marked: MarkedListing) => void;
  reload: () => void;
};

/** Asks before a listing is marked as sold or rented, and marks it. */
export function MarkPropertyPopup({ ref, listing, onMarked, reload }: Props) {
  // The sheet may be closed and another listing selected before the response comes.
  const marked = useRef<MarkedListing>(undefined);
  const isRentedProperty = isForRent(listing);
  const deal = DEALS[isRentedProperty ? 'rented' : 'sold'];

  const close = () => ref.current?.close();
  const { busy, send } = useAnswer(markPropertySoldOrRented.type, {
    ok() {
      close();
      if (marked.current) onMarked(marked.current);
    },
    failed(error) {
      // After a sign-out error the sheet is left open; other errors close it first. In both cases
      // `whenFailed` handles the error and gets `reload`.
      if (!isSignOut(error)) close();
      whenFailed(reload)(error);
    },
  });
  const mark = () => {
    const id = listing.postPropertyId;
    if (id) {
      // Stored before sending, so that `ok` finds the listing this request was for. A rental is
      // stored with `RentedFlag` true, a sale with false.
      marked.current = { id, RentedFlag: isRentedProperty };
      send({ data: { param: { id } } });
    } else close();
    for (const event of deal.yes) trackEventName(event);
  };
  const decline = () => {
    close();
    for (const event of deal.no) trackEventName(event);
  };

  return (
    <YesNoSheet
      ref={ref}
      picture={QuestionMarkSVG}
      question={strings(deal.question)}
      showLoading={busy}
      onYes={mark}
      onNo={decline}
    />
  );
}

import { useRef } from 'react';
import { files } from '#/components/assets/files';
import { NewHeader } from '#/components/headers/NewHeader';
import { Tabs } from '#/components/headers/Tabs';
import { ListPage, type Pages } from '#/components/lists/ListPage';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Page } from '#/components/pages/Page';
import type { BookingItem } from '#/domain/reservation/booking';
import type { ReservedKind } from '#/domain/reservation/reservation';
import { UnitListSkeleton } from '#/features/projects/widgets/placeholders';
import { SignedInOnly } from '#/features/session/widgets/SignedInOnly';
import { flags } from '#/services/flags';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { KINDS } from '../kinds';
import { useBookings } from '../useBookings';
import { useExplore } from '../useExplore';
import { BookingCard } from '../widgets/bookings/BookingCard';
import {
  type HistoryHandle,
  TransactionDetailsMyBookings,
} from '../widgets/bookings/TransactionDetailsMyBookings';

type BookingListProps = { kind: ReservedKind; pages: Pages<BookingItem>; onHistory: HistoryHandle['open'] };

function BookingList({ kind, pages, onHistory }: BookingListProps) {
  const explore = useExplore(kind);
  const { text, button } = KINDS[kind].noBookings;
  return (
    <ListPage
      pages={pages}
      keyOf={({ id }) => id}
      rowHeight={230}
      gap={0}
      draw={booking => (
        <BookingCard kind={kind} booking={booking} onHistory={() => onHistory(booking.id, kind)} />
      )}
      loading={<UnitListSkeleton />}
      empty={
        <OutcomePage
          frame="body"
          tone="empty"
          picture={files.bookings}
          title={strings('masterplanWallet.noBookings')}
          lines={[strings(text)]}
          buttons={[{ text: strings(button), onPress: explore }]}
        />
      }
    />
  );
}

function Bookings({ start }: { start: ReservedKind }) {
  const history = useRef<HistoryHandle>(null);
  const lists = { plot: useBookings('plot'), unit: useBookings('unit') };
  const tabOf = (kind: ReservedKind) => {
    const pages = lists[kind];
    return {
      id: kind,
      title: strings(KINDS[kind].tab) + (pages.total ? ` (${pages.total})` : ''),
      draw: () => (
        <BookingList kind={kind} pages={pages} onHistory={(...asked) => history.current?.open(...asked)} />
      ),
    };
  };
  return (
    <>
      {flags.IS_RESERVED_UNIT ? (
        <Tabs key={start} start={start} tabs={[tabOf('plot'), tabOf('unit')]} />
      ) : (
        tabOf('plot').draw()
      )}
      <TransactionDetailsMyBookings ref={history} />
    </>
  );
}

/** The plots and units that the user has reserved. */
export const MyBookingTabs = ({ route }: ScreenProps<'MUHAKATAT_MYBOOKINGS_PAGE'>) => (
  <Page>
    <NewHeader title={strings('masterplanWallet.bookings')} handleBackNav />
    <SignedInOnly reason="signInTo.bookings">
      <Bookings start={route?.params?.tabIndex ? 'unit' : 'plot'} />
    </SignedInOnly>
  </Page>
);

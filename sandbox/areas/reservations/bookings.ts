import type { Id } from '#/domain/listing/listingRecord';
import type { BookingItem, BookingTransactionDetail } from '#/domain/reservation/booking';
import { TRANSACTION_DETAIL } from '#/services/endpoints/payouts';
import { MY_BOOKING_URL } from '#/services/endpoints/projects';
import { MUHAKATAT_PLOT_RESERVE_STATUS_URL } from '#/services/endpoints/reservations';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { type Ask, ok, refuse, route, Stop } from '../../server/route';
import { ownSession } from '../session/accounts';
import { asHome, childCard } from '../units/cards';
import { type Booking, childOf, parentOf, setStatus } from '../units/store';
import { OTHER_ENQUIRIES_LINE } from '../wallet/help';
import { move } from './money';

const STATUSES = {
  reserved: [consts.RESERVE_BOOKING, 'reserved', 'محجوز'],
  sold: [consts.SOLD_RESEVED, 'sold', 'مباع'],
  rejected: [consts.REJECT_RESERVED, 'rejected', 'مرفوض'],
} as const;

function ownBookings(ask: Omit<Ask, 'body'>) {
  const { id } = ownSession(ask).account;
  return ask.state.bookings.flatMap(booking => {
    const child = childOf(ask.state, booking.childId);
    return booking.userId === id && child ? { booking, child } : [];
  });
}
type Own = ReturnType<typeof ownBookings>[number];

function itemOf({ booking, child }: Own, ask: Omit<Ask, 'body'>): BookingItem {
  const { attributes, refNo, propertyInfo } = childCard(child, ask);
  const { title, salePrice, description, tags } = propertyInfo;
  const parent = parentOf(ask.state, child);
  const [currentStatusId, en, ar] = STATUSES[booking.status];
  return {
    id: booking.id,
    propertyId: child.id,
    parentId: parent.id,
    parentName: parent.title[ask.language],
    plotReference: refNo,
    currentStatusId,
    currentStatus: ask.say(en, ar),
    attributes,
    propertyInfo: { title, salePrice, description, tags: tags.flatMap(({ name }) => name ?? []) },
  };
}

/** The payment of the user's declined booking of this unit or plot, while its notice is unread. */
const noticeOf = (ask: Ask) =>
  ownBookings(ask)
    .filter(({ child }) => same(child.id, ask.params.id))
    .map(({ booking }) => ask.state.bookingPayments.get(booking.id))
    .find(payment => payment?.hasNotice);

type ListBody = { page: number; pageSize: number; onlyCount: boolean; entityType: string };

export const bookings = [
  route<ListBody>('POST', MY_BOOKING_URL, ask => {
    const { page = 1, pageSize = consts.LRP_MIN_COUNT, onlyCount, entityType } = ask.body;
    const all = ownBookings(ask);
    const plots = all.filter(({ child }) => child.type === 'plot');
    const units = all.filter(({ child }) => child.type !== 'plot');
    const counts = { count: all.length, plotcount: plots.length, unitcount: units.length };
    if (onlyCount) return ok(counts);
    const rows = (entityType === consts.PROJECT ? units : plots).slice(
      (page - 1) * pageSize,
      page * pageSize,
    );
    return ok({ ...counts, properties: rows.map(row => itemOf(row, ask)) });
  }),

  route<{ bookingId: Id }>('POST', TRANSACTION_DETAIL, ask => {
    const { state, say, origin } = ask;
    const own = ownBookings(ask).find(({ booking }) => same(booking.id, ask.body.bookingId));
    const payment = own && state.bookingPayments.get(own.booking.id);
    if (!payment)
      return refuse(say('No payments were found for this booking.', 'لم يُعثر على عمليات لهذا الحجز.'));
    const { child } = own;
    const cardDetail = {
      issuer_bank: say('Oasis Bank', 'بنك الواحة'),
      cardTypeUrl: `${origin}/files/payment-methods/card.png`,
      last_four_digits: '4242',
    };
    return ok({
      transactions: payment.transactions,
      basicDetails: {
        parentId: parentOf(state, child).id,
        unitId: child.id,
        plotReference: asHome(child).reference,
      },
      ...(!payment.isWallet && { cardDetail }),
    } satisfies BookingTransactionDetail);
  }),

  route('GET', `${MUHAKATAT_PLOT_RESERVE_STATUS_URL}/:id`, ask => {
    const message = ask.say(
      'Your reservation was declined and its amount refunded. For help, call',
      'رُفض حجزك وأُعيد إليك المبلغ. للمساعدة، يرجى الاتصال على',
    );
    return ok(noticeOf(ask) ? { message, contact: OTHER_ENQUIRIES_LINE } : {});
  }),
  route('PATCH', `${MUHAKATAT_PLOT_RESERVE_STATUS_URL}/:id/seen`, ask => {
    const payment = noticeOf(ask);
    if (payment) payment.hasNotice = false;
    return ok({});
  }),

  route<Pick<Booking, 'id' | 'status'>>('POST', '/sandbox/booking', ({ state, body }) => {
    const booking = state.bookings.find(({ id, status }) => status === 'reserved' && (body.id ?? id) === id);
    if (!booking) throw new Stop(404, 'No booking waits for a decision.');
    const isSold = body.status === 'sold';
    booking.status = isSold ? 'sold' : 'rejected';
    if (isSold) setStatus(state, booking.childId, 'sold', { userId: booking.userId });
    else setStatus(state, booking.childId, 'available');
    move(state, booking, isSold ? consts.DEBITED : consts.REVERSED);
    const payment = state.bookingPayments.get(booking.id);
    if (payment) payment.hasNotice = !isSold;
    return ok();
  }),
];

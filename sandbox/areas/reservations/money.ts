import { consts } from '#/services/names/consts';
import type { State } from '../../server/route';
import { amountOf, type Booking, childrenOf } from '../units/store';
import { book as bookInLedger } from '../wallet/ledger';

/** How a booking was paid, and what has become of the money. */
export interface BookingPayment {
  isWallet: boolean;
  /** Newest first. */
  transactions: { id: string; status: string; amount: number; createdAt: string }[];
  /** The developer has declined the booking, and its user hasn't closed the notice yet. */
  hasNotice?: boolean;
}

/** By booking id. */
export const startBookingPayments = () => ({ bookingPayments: new Map<number, BookingPayment>() });
declare module '../../server/route' {
  interface State extends ReturnType<typeof startBookingPayments> {}
}

/** Records a movement of a booking's amount, also in the ledger when the wallet paid. */
export function move(state: State, booking: Booking, status: string, at = Date.now(), id?: string) {
  const payment = state.bookingPayments.get(booking.id);
  if (!payment) return;
  const { amount, userId } = booking;
  payment.transactions.unshift({
    id: id ?? `${booking.id}0${payment.transactions.length + 1}`,
    status,
    amount,
    createdAt: new Date(at).toISOString(),
  });
  const product = { productId: booking.id, productType: consts.PRODUCT_TYPE_MASTERPLAN };
  if (payment.isWallet) bookInLedger(state, { id: userId }, { status, amount, ...product });
}

const DAY = 86_400_000;
const MOVEMENTS = {
  reserved: [consts.ON_HOLD],
  sold: [consts.ON_HOLD, consts.DEBITED],
  rejected: [consts.ON_HOLD, consts.DEBITED, consts.REVERSED],
};

/** A booking for whatever is somebody's in the seeded world. The third was declined; the oldest has no payments. */
export function seedBookings(state: State) {
  const children = [...state.world.plans, ...state.world.projects].flatMap(childrenOf);
  const held = children.filter(({ holder }) => holder);
  const lost = children.find(
    ({ id, status, holder }) => id > (held[0]?.id ?? 0) && status === 'sold' && !holder,
  );
  if (lost) held.splice(2, 0, lost);
  state.bookings = held.map(
    (child, index): Booking => ({
      id: 60_100 - index,
      childId: child.id,
      userId: held[0]?.holder?.userId ?? 0,
      status: child === lost ? 'rejected' : child.status === 'sold' ? 'sold' : 'reserved',
      amount: amountOf(child),
      bookedAt: Date.now() - (index + 1) * 7 * DAY,
    }),
  );
  for (const booking of state.bookings.slice(0, -1)) {
    state.bookingPayments.set(booking.id, { isWallet: false, transactions: [] });
    for (const [day, status] of MOVEMENTS[booking.status].entries())
      move(state, booking, status, booking.bookedAt + day * DAY);
  }
}

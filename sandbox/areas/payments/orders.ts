import { type Ask, type State, Stop } from '../../server/route';
import { type Account, ownSession } from '../session/accounts';

export type OrderState = 'open' | 'pending' | 'paid' | 'failed' | 'cancelled';

/** One checkout. Every payment response is derived from its order. */
export interface Order {
  id: string;
  /** What is bought, such as "insights"; a status request finds only orders of its own kind. */
  kind: string;
  accountId: Account['id'];
  amount: number;
  /** The listing, requirement or plan that it is for. */
  subject: string;
  state: OrderState;
  transactionId: string;
  openedAt: number;
  /** How a pending order ends, and how many polls it has had. */
  pending?: { end: 'paid' | 'failed'; since: number; polls: number };
  /** Hands over what was bought. Runs once, when the order is paid. */
  deliver?: (order: Order) => void;
}

export const startOrders = () => ({ orders: new Map<string, Order>() });
declare module '../../server/route' {
  interface State extends ReturnType<typeof startOrders> {}
}

export function openOrder(ask: Ask<object>, fields: Pick<Order, 'kind' | 'amount' | 'subject' | 'deliver'>) {
  const { orders } = ask.state;
  const number = orders.size + 1;
  const order: Order = {
    ...fields,
    id: `checkout-${number}`,
    accountId: ownSession(ask).account.id,
    state: 'open',
    transactionId: String(7_400_000 + number),
    openedAt: Date.now(),
  };
  orders.set(order.id, order);
  return order;
}

export const ordersOf = ({ orders }: State, accountId: Account['id'], kind: string) =>
  [...orders.values()].filter(order => order.accountId === accountId && order.kind === kind);

export function ownOrder(ask: Ask<object>, kind: string, id: unknown) {
  const order = ordersOf(ask.state, ownSession(ask).account.id, kind).find(order => order.id === id);
  if (!order) throw new Stop(404, ask.say('This payment was not found.', 'لم يُعثر على عملية الدفع.'));
  return order;
}

/** Nobody knows yet how it ends: the hosted page is open, or the bank has not answered. */
export const isOpen = (state: OrderState) => state === 'open' || state === 'pending';

/** An order ends once: paying it again changes nothing. */
export function endOrder(order: Order, end: 'paid' | 'failed' | 'cancelled') {
  if (!isOpen(order.state)) return;
  order.state = end;
  if (end === 'paid') order.deliver?.(order);
}

export const declined = (say: Ask['say']) =>
  say('Your bank refused the card. Nothing was charged.', 'رفض البنك البطاقة، ولم يُخصم أي مبلغ.');
export const unpaid = (say: Ask['say']) => say('This payment has not been made.', 'لم تتم عملية الدفع هذه.');

import { route } from '../../server/route';
import { cardPage } from './cardPage';
import { commission, startCommissions } from './commission';
import { listingPayments } from './listingPayments';
import { methodLogos } from './methods';
import { startOrders } from './orders';
import { purchases } from './purchases';

export const startPayments = () => ({ ...startOrders(), ...startCommissions() });

export const payments = [
  ...cardPage,
  ...purchases,
  ...listingPayments,
  ...commission,
  ...methodLogos,
  route('GET', '/sandbox/orders', ({ state }) => [...state.orders.values()]),
];

import { consts } from './consts';
import { insights } from './insights';

/** The words by which the back end says how an auction, a deposit, a payment or a movement of money stands. */
const STATES = [
  consts.LIVE,
  consts.UPCOMING,
  consts.PAST,
  consts.CANCEL,
  consts.AWAITING_REJECTED,
  consts.REJECT,
  consts.SUB_AUCTION_CLOSED_SOLD,
  consts.SUB_AUCTION_CLOSED_UNSOLD,
  consts.SUB_AUCTION_CLOSED_AWAITING_CHAIRMAN,
  consts.ON_HOLD,
  consts.TRANSACTION_STATUS_CAPTURED,
  consts.TRANSACTION_STATUS_REFUNDED,
  consts.BLOCKED,
  consts.REVERSED,
  consts.DEBITED,
  consts.CREDITED,
  consts.SMALL_CREDITED,
  consts.WITHDRAW_REQUEST,
  consts.WITHDRAW_INITIATE,
  consts.WITHDRAW_SUCCESSFUL,
  consts.WITHDRAW_FAILED,
  consts.RETURNED,
  consts.SUCCESS,
  consts.FAILED,
  insights.PENDING,
  insights.CANCELLED,
  'completed',
  'expired',
];
const FIELDS = new Set(['status', 'subStatusType', 'transactionStatus', 'paymentStatus', 'statusSlug']);

/** What is left of a text without its case and separators. */
export const bare = (text: string) => text.toLowerCase().replace(/[\s._-]/g, '');
const OWN = new Map(STATES.map(word => [bare(word), word]));

/** A state as the app spells it, however the server does: "ON-HOLD" is "on_hold". An unknown one stays as it is. */
export const spelled = (field: string, value: unknown) =>
  typeof value === 'string' && FIELDS.has(field) ? (OWN.get(bare(value)) ?? value) : value;

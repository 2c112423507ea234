import dayjs from 'dayjs';
import type { Id } from '#/domain/listing/listingRecord';
import { consts } from '#/services/names/consts';
import { strings, type TextKey } from '#/services/texts';
import type { Amount } from './money';

/** One movement of money in the wallet. */
export type WalletTransaction = {
  id?: Id;
  /** The auction, the booking or the withdrawal request that it belongs to. */
  productId?: Id;
  /** Marks the deposit of a booking; a deposit without it is an auction's. */
  productType?: string;
  status?: string;
  amount?: Amount;
  createdAt?: string;
  invoiceUrl?: string;
  /** Why a withdrawal failed. */
  comments?: string;
};

/** The colour family of a status tile. */
export type Hue = 'red' | 'blue' | 'gold' | 'green' | 'grey';

type Movement = {
  /** The title of a history row. */
  row?: TextKey;
  /** The title in the details sheet, and the word beside an amount there. */
  title?: TextKey;
  line?: TextKey;
  idLabel?: TextKey;
  idField?: 'id' | 'productId';
  glyph?: string;
  hue?: Hue;
};

const ofAuction = { idLabel: 'EWallet.forAuctionID', idField: 'productId' } as const;
const ofRequest = (text: TextKey, glyph: string, hue: Hue): Movement => ({
  row: text,
  title: text,
  idLabel: 'EWallet.requestId',
  idField: 'productId',
  glyph,
  hue,
});

const blocked: Movement = {
  ...ofAuction,
  row: 'EWallet.blocked',
  title: 'auctionTransaction.accountBlock',
  line: 'auctionStatusMessage.isBlocked',
  glyph: 'lock-outline',
  hue: 'red',
};
const credited: Movement = {
  row: 'EWallet.credited',
  title: 'auctionTransaction.accountCredited',
  idLabel: 'EWallet.transactionId',
  idField: 'id',
  glyph: 'credit',
  hue: 'green',
};
const requested = ofRequest('EWallet.withdrawRequested', 'withdraw', 'gold');

const MOVEMENT = new Map<string, Movement>([
  [consts.BLOCKED, blocked],
  [consts.ON_HOLD, blocked],
  [
    consts.REVERSED,
    {
      ...ofAuction,
      row: 'EWallet.reversed',
      title: 'auctionTransaction.accountReverse',
      line: 'auctionStatusMessage.isReversed',
      glyph: 'reverse',
      hue: 'blue',
    },
  ],
  [
    consts.DEBITED,
    {
      ...ofAuction,
      row: 'EWallet.debited',
      title: 'auctionTransaction.accountDebited',
      line: 'auctionStatusMessage.isDebited',
      glyph: 'auction-debit',
      hue: 'gold',
    },
  ],
  [consts.CREDITED, credited],
  [consts.SMALL_CREDITED, credited],
  [consts.WITHDRAW_REQUEST, requested],
  [consts.WITHDRAW_INITIATE, requested],
  [consts.WITHDRAW_SUCCESSFUL, ofRequest('EWallet.withdrawSuccessful', 'auction-debit', 'gold')],
  [consts.WITHDRAW_FAILED, ofRequest('EWallet.withdrawFailed', 'error', 'red')],
  [consts.FAILED, { ...ofRequest('EWallet.failed', 'error', 'red'), line: 'EWallet.failed' }],
  [consts.RETURNED, { glyph: 'reverse' }],
]);

/** The texts, icon and colours of a status; an unknown status has none. */
export const movementOf = (status = ''): Movement => MOVEMENT.get(status) ?? {};
/** All statuses whose history rows are titled like those of the given ones. */
export const titledLike = (given: readonly string[]) =>
  given.flatMap(each =>
    [...MOVEMENT.keys()].filter(status => movementOf(status).row === movementOf(each).row),
  );

const textOf = (key?: TextKey) => key && strings(key);

export const getAmountStatus = (status?: string) => textOf(movementOf(status).row);
/** A status without a text of ours is told in the server's word. */
export const wordOf = (status = '') => status.replace(/[_-]/g, ' ');

const isDeposit = (status?: string) => movementOf(status).idLabel === ofAuction.idLabel;
/** Whether the money that moved reserved a plot or a unit. */
export const isBookingDeposit = ({ status, productType }: WalletTransaction) =>
  isDeposit(status) && productType === consts.PRODUCT_TYPE_MASTERPLAN;

export const getAuctionIDText = (entry: WalletTransaction) =>
  textOf(isBookingDeposit(entry) ? 'EWallet.forBookingID' : movementOf(entry.status).idLabel);
export function getHistoryID(entry: WalletTransaction) {
  const { idField } = movementOf(entry.status);
  return idField && entry[idField];
}

/** `isReservation`: the deposit was for a plot or a unit, which is "refunded" rather than "returned". */
export const getPopupAmountStatus = (status?: string, isReservation = false) =>
  textOf(
    isReservation && status === consts.REVERSED
      ? 'masterplanWallet.amountreturned'
      : movementOf(status).title,
  );
export const getPopupHistoryAmountStatus = (status?: string, isReservation = false) =>
  textOf(
    isReservation && status === consts.REVERSED ? 'masterplanWallet.isrefunded' : movementOf(status).line,
  );

const isHold = (status?: string) => movementOf(status) === blocked;

/** What a movement means for an asset of a group auction. */
export function getPopupGroupHistoryAmountStatus(
  status?: string,
  subStatusType = '',
  isClosedAuction = false,
) {
  if (isHold(status)) return strings('zaruva.registeredAuction');
  if (status === consts.REVERSED)
    return strings(isClosedAuction ? 'zaruva.lostAuctionTrans' : 'zaruva.cancelAuctionTrans');
  if (status === consts.DEBITED)
    return strings(
      subStatusType === consts.SUB_AUCTION_CLOSED_SOLD ? 'zaruva.wonAuction' : 'zaruva.awaitingResponse',
    );
  return status === consts.FAILED ? strings('EWallet.failed') : undefined;
}

/** The auction whose deposit moved; other movements have none. */
export const auctionIdOf = (entry: WalletTransaction) =>
  isDeposit(entry.status) && !isBookingDeposit(entry) ? entry.productId : undefined;

/** The statuses of a withdrawal, from its request to its end. */
export const PAYOUT_STATUSES = [
  consts.WITHDRAW_REQUEST,
  consts.WITHDRAW_INITIATE,
  consts.WITHDRAW_SUCCESSFUL,
  consts.WITHDRAW_FAILED,
];

/** The statuses of a deposit, from its hold to its end. */
export const DEPOSIT_STATUSES = [consts.BLOCKED, consts.ON_HOLD, consts.REVERSED, consts.DEBITED];

const timeOf = ({ createdAt }: WalletTransaction) => (createdAt ? dayjs(createdAt).valueOf() : Number.NaN);
/** The order of the history counts only where a movement has no date. */
const newestFirst = (history: readonly WalletTransaction[]) =>
  history.some(entry => Number.isNaN(timeOf(entry)))
    ? history
    : [...history].sort((one, other) => timeOf(other) - timeOf(one));

/** The holds of a history that no later movement has returned or debited. */
export function standingHolds(history: readonly WalletTransaction[]) {
  const ended = new Set<string>();
  return newestFirst(history).filter(entry => {
    const product = `${isBookingDeposit(entry) ? 'booking' : 'auction'} ${entry.productId}`;
    if (isHold(entry.status)) return !ended.has(product);
    if (isDeposit(entry.status) && entry.productId !== undefined) ended.add(product);
    return false;
  });
}

/** The summary of an auction's movements: a captured deposit, else the first movement. */
export function getStatusAndAmount(won: boolean, list: readonly WalletTransaction[]) {
  const checkWonStatus = list.filter(({ status }) => status === consts.TRANSACTION_STATUS_CAPTURED);
  const lead = checkWonStatus[0] ?? list[0];
  return {
    status: won ? consts.TRANSACTION_STATUS_CAPTURED : lead?.status || undefined,
    amount: lead?.amount,
    checkWonStatus,
  };
}

/** The extension to save an invoice with. The address comes from outside, so only letters and digits count. */
export function invoiceExtension(address: string) {
  const [path = ''] = address.split(/[?#]/);
  return /\.([a-z\d]+)$/i.exec(path)?.[1] ?? 'pdf';
}

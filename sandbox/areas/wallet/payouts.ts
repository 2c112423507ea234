/*
 * Answers the requests around withdrawing money: naming the bank of an IBAN, proving and storing a
 * payout account, opening the wallet and booking the withdrawal. The helpers ending in `Refusal`
 * give back a refusal or nothing, so routes chain them with `??` and write only after every check
 * has passed. Payout accounts and proofs are kept in the shared state by account, while the money
 * itself is only ever an entry in the ledger. A proof must be uploaded before the details that
 * name it are sent.
 */
import {
  FIRST_WALLET_WITHDRAW_INITIATE,
  UPDATE_USER_BANK_DETAILS,
  VERIFY_IBAN_URL,
  WALLET_IMAGE_UPLOAD,
} from '#/services/endpoints/payouts';
import {
  GET_BANK_NAME,
  WALLET_CREATE_URL,
  WALLET_OTP_VERIFIACTION_URL,
  WALLET_WITHDRAW_REQUEST_URL,
  WALLET_WITHDRAW_STATUS_URL,
} from '#/services/endpoints/wallet';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { type Ask, ok, refuse, route } from '../../server/route';
import { receiveFiles } from '../files/uploads';
import { type Account, ownSession, takeCode } from '../session/accounts';
import { bankOf, ibanOf } from './banks';
import { balanceOf, book, entriesOf, paymentSourceOf } from './ledger';

/** Where an account's withdrawals go; `proof` is the stored name of the document that stands in for a check. */
type PayoutAccount = { iban: string; proof?: string };

/**
 * Account 1 starts with a payout account, so it can use the plain withdrawal request at once; any
 * other account has to save its details first.
 */
export const startPayouts = () => ({
  payoutAccounts: new Map<Account['id'], PayoutAccount>([[1, { iban: ibanOf('10000000000000004417') }]]),
  /** Who uploaded each proof. */
  proofs: new Map<string, Account['id']>(),
});
declare module '../../server/route' {
  interface State extends ReturnType<typeof startPayouts> {}
}

type Source = { paymentSourceType: string; paymentSourceTypeId: number };
type Details = { iban: string; walletDoc: string; isConcede: boolean };
type Withdrawal = Source & { amount: number | string };

/**
 * The length of the ledger is added to this. With the 13 entries of the starting ledger the first
 * request gets 61,013, clear of the 60,001 and 60,002 in the owner's past.
 */
const FIRST_REQUEST_ID = 61_000;

const unknownIban = ({ say }: Ask<unknown>) =>
  refuse(say('We don’t know a bank with this IBAN.', 'لا يوجد بنك يطابق رقم الآيبان هذا.'));
const foreignIban = ({ say }: Ask<unknown>) =>
  refuse(say('This account is not in your name.', 'هذا الحساب ليس باسمك.'));

/**
 * Gives nothing when the wallet is open and the request names it just as `paymentSourceOf` does,
 * which is what the balance route hands out.
 */
function sourceRefusal(ask: Ask<Source>) {
  const { account } = ownSession(ask);
  const { paymentSourceType, paymentSourceTypeId } = paymentSourceOf(account);
  const isOwn =
    ask.body.paymentSourceType === paymentSourceType &&
    same(ask.body.paymentSourceTypeId, paymentSourceTypeId);
  if (!account.isWallet || !isOwn)
    return refuse(ask.say('The e-wallet was not found.', 'تعذّر العثور على المحفظة.'));
}

/**
 * The amount may arrive as text. `Number` turns words into NaN, which is no integer, so they are
 * refused like 12.5, 0 and negative amounts: only whole riyals from 1 up pass.
 */
function amountRefusal(ask: Ask<Withdrawal>) {
  const amount = Number(ask.body.amount);
  if (!Number.isInteger(amount) || amount < 1)
    return refuse(ask.say('Enter a valid amount.', 'يرجى إدخال مبلغ صحيح.'));
  // The whole balance may go: with the starting ledger 24,500 passes and 24,501 is refused.
  // Earlier withdrawals still under way are already taken off, as their status lowers the
  // available amount.
  if (amount > balanceOf(ask.state, ownSession(ask).account).available)
    return refuse(ask.say('The amount is more than your balance.', 'المبلغ أكبر من الرصيد.'));
}

/**
 * The order decides which message the user sees: an unknown bank, then an account in another name,
 * then the missing consent, and the proof last.
 */
function detailsRefusal(ask: Ask<Details>) {
  const { iban, walletDoc = '', isConcede } = ask.body;
  const bank = bankOf(iban);
  if (!bank) return unknownIban(ask);
  if (bank.check === 'refuses') return foreignIban(ask);
  if (!isConcede) return refuse(ask.say('Confirm the account’s details.', 'يرجى تأكيد بيانات الحساب.'));
  // A proof counts only for the account that uploaded it. A bank that is offline needs one; with a
  // bank that passes it may be left out, but a document that is named must still be the account's
  // own.
  const isProven = ask.state.proofs.get(walletDoc) === ownSession(ask).account.id;
  if ((walletDoc || bank.check === 'offline') && !isProven)
    return refuse(ask.say('Upload proof of the IBAN.', 'يرجى رفع إثبات رقم الآيبان.'));
}

/**
 * Checks nothing itself, so `detailsRefusal` has to come first. It replaces the whole record:
 * details sent without a document drop the earlier proof.
 */
function saveDetails(ask: Ask<Details>) {
  const { iban = '', walletDoc } = ask.body;
  ask.state.payoutAccounts.set(ownSession(ask).account.id, { iban, proof: walletDoc || undefined });
}

/**
 * Expects an amount that `amountRefusal` has let through. The id is worked out before `book`
 * lengthens the ledger, and is stored as the entry's `productId`, from where the status route
 * reads it back as `requestId`.
 */
function payOut(ask: Ask<Withdrawal>) {
  const amount = Number(ask.body.amount);
  const id = FIRST_REQUEST_ID + ask.state.ledger.length;
  book(ask.state, ownSession(ask).account, { status: consts.WITHDRAW_INITIATE, amount, productId: id });
  return ok({ id, amount });
}

export const payouts = [
  route<Details>('POST', GET_BANK_NAME, ask => {
    ownSession(ask);
    const bank = bankOf(ask.body.iban);
    return bank ? ok({ bankEn: bank.bankEn, bankAr: bank.bankAr }) : unknownIban(ask);
  }),

  route<Details>('POST', VERIFY_IBAN_URL, ask => {
    ownSession(ask);
    const bank = bankOf(ask.body.iban);
    if (!bank) return unknownIban(ask);
    // Neither a yes nor a no: the status in `error` tells the app that the bank can't be asked
    // now. `detailsRefusal` then accepts the same IBAN together with a proof.
    if (bank.check === 'offline') return { ...refuse(''), error: { status: consts.UNABLE_TO_VERIFY } };
    return bank.check === 'passes' ? ok() : foreignIban(ask);
  }),

  route('POST', WALLET_IMAGE_UPLOAD, ask => {
    const names = receiveFiles(ask);
    // Ties each stored name to its uploader. Without this, `detailsRefusal` would turn the
    // document down.
    for (const name of names) ask.state.proofs.set(name, ownSession(ask).account.id);
    return ok(names);
  }),

  route<Details>('POST', WALLET_CREATE_URL, ask => {
    const { account } = ownSession(ask);
    const bank = bankOf(ask.body.iban);
    if (!bank) return unknownIban(ask);
    if (bank.check === 'refuses') return foreignIban(ask);
    // Opens the wallet only. The IBAN is not kept here; that happens in `saveDetails`.
    account.isWallet = true;
    return ok();
  }),

  route<Source>('POST', WALLET_WITHDRAW_STATUS_URL, ask => {
    const refusal = sourceRefusal(ask);
    if (refusal) return refusal;
    const { account } = ownSession(ask);
    // An account without a payout account goes on with both values undefined, and the answer then
    // says so in its flags.
    const { iban, proof } = ask.state.payoutAccounts.get(account.id) ?? {};
    const bank = bankOf(iban);
    // Entries come newest first, so this is the latest withdrawal under way.
    const open = entriesOf(ask.state, account).find(({ status }) => status === consts.WITHDRAW_INITIATE);
    // `isConcede` follows from the stored IBAN, since details are saved only with consent. `acNo`
    // leaves out the first six characters, which in a Saudi IBAN are the country, the check digits
    // and the bank code.
    return ok({
      isWithdrawInitiated: Boolean(open),
      ...(open && { amount: open.amount, createdAt: open.createdAt, requestId: open.productId }),
      isConcede: Boolean(iban),
      isIbanVerified: bank?.check === 'passes',
      // Nobody reviews documents here: a proof is accepted at once.
      isManuallyVerified: Boolean(proof),
      iban,
      userIban: iban,
      acNo: iban?.slice(6),
      bankName: bank && ask.say(bank.bankEn, bank.bankAr),
      walletDoc: proof,
      walletDocFile: proof,
    });
  }),

  route<Details & Withdrawal>('POST', FIRST_WALLET_WITHDRAW_INITIATE, ask => {
    // Details are saved only once the amount has passed too, so a refused first withdrawal leaves
    // no payout account behind.
    const refusal = sourceRefusal(ask) ?? detailsRefusal(ask) ?? amountRefusal(ask);
    if (refusal) return refusal;
    saveDetails(ask);
    return payOut(ask);
  }),

  route<Details>('PUT', UPDATE_USER_BANK_DETAILS, ask => {
    const refusal = detailsRefusal(ask);
    if (!refusal) saveDetails(ask);
    return refusal ?? ok();
  }),

  route<Withdrawal>('POST', WALLET_WITHDRAW_REQUEST_URL, ask => {
    if (!ask.state.payoutAccounts.has(ownSession(ask).account.id))
      return refuse(ask.say('Add a payout account first.', 'يرجى إضافة حساب للسحب أولًا.'));
    return sourceRefusal(ask) ?? amountRefusal(ask) ?? payOut(ask);
  }),

  route<{ code: string }>('POST', WALLET_OTP_VERIFIACTION_URL, ask =>
    takeCode(ask.state, ownSession(ask).account.phoneNumber, ask.body.code)
      ? ok()
      : refuse(ask.say('The code is not right or has expired.', 'الرمز غير صحيح أو انتهت صلاحيته.')),
  ),
];

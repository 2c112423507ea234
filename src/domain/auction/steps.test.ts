import { type Entrant, type Move, nextMove, pendingInvoice, registrationOf } from './steps';

/** Each person has all that the one before has. `unverified` has a wallet, but no verified identity. */
const guest: Entrant = { isSignedIn: false, isVerified: false, hasWallet: false };
const named = { ...guest, isSignedIn: true };
const verified = { ...named, isVerified: true };
const owner = { ...verified, hasWallet: true };
const ahead = { status: 'upcoming', auctionRegistrationDetails: { isRegistrationOpen: true } };
const live = { status: 'live' };

type Rest = Parameters<typeof nextMove>[2];
const register: Rest = { purpose: 'registration' };
const bid: Rest = { purpose: 'bid' };
const notify: Rest = { purpose: 'notify' };

const empty = { hasInvoice: false, isEnough: false };
const billed = { hasInvoice: true, isEnough: false };
const full = { hasInvoice: true, isEnough: true };

const people = { guest, named, verified, owner, unverified: { ...owner, isVerified: false } };

test.each<[who: keyof typeof people, what: string, Parameters<typeof nextMove>[1], Rest, Move]>([
  ['guest', 'registers', ahead, register, 'signIn'],
  ['guest', 'bids', live, bid, 'signIn'],
  ['guest', 'wants to be told', ahead, notify, 'signIn'],

  ['named', 'wants to be told', ahead, notify, 'identity'],
  ['verified', 'wants to be told', ahead, notify, 'ready'],

  ['verified', 'registers', ahead, register, 'participation'],
  ['owner', 'registers', ahead, register, 'wallet'],
  ['owner', 'registers with an empty wallet', ahead, { ...register, wallet: empty }, 'confirmPayment'],
  ['owner', 'registers with an unpaid invoice', ahead, { ...register, wallet: billed }, 'invoice'],
  ['owner', 'registers again', { ...ahead, isRegistered: true }, register, 'ready'],
  ['unverified', 'registers', ahead, { ...register, wallet: empty }, 'confirmPayment'],

  ['named', 'bids', live, bid, 'identity'],
  ['verified', 'bids', live, bid, 'card'],
  ['unverified', 'bids', live, bid, 'identity'],
  ['owner', 'bids', live, bid, 'wallet'],
  ['owner', 'bids with an empty wallet', live, { ...bid, wallet: empty }, 'card'],
  ['owner', 'bids with an unpaid invoice', live, { ...bid, wallet: billed }, 'invoice'],
  ['owner', 'bids with the deposit in the wallet', live, { ...bid, wallet: full }, 'confirmPayment'],
  ['owner', 'registers with it in the wallet', ahead, { ...register, wallet: full }, 'confirmPayment'],
  [
    'owner',
    'bids after the wallet was asked for all it held',
    live,
    { ...bid, wallet: empty, isSent: true },
    'confirmPayment',
  ],
  ['owner', 'bids, being registered', { ...live, isRegistered: true }, bid, 'ready'],

  ['named', 'comes back to a bid', live, { ...bid, returnedAt: 2 }, 'identity'],
  ['verified', 'comes back to a bid', live, { ...bid, returnedAt: 2 }, 'card'],
  ['owner', 'comes back to a bid', live, { ...bid, returnedAt: 2, wallet: empty }, 'card'],
  ['owner', 'comes back with the deposit', live, { ...bid, returnedAt: 2, wallet: full }, 'confirmPayment'],
  ['unverified', 'comes back at 2', ahead, { ...register, returnedAt: 2 }, 'participation'],
  ['verified', 'comes back at 3', ahead, { ...register, returnedAt: 3 }, 'participation'],
  ['owner', 'comes back at 4', live, { ...bid, returnedAt: 4 }, 'wallet'],

  ['verified', 'bids without a deposit', { ...live, bidDeposit: 0 }, bid, 'participation'],
  [
    'owner',
    'bids by card without a deposit',
    { ...live, bidDeposit: 0 },
    { ...bid, isByCard: true },
    'wallet',
  ],

  ['verified', 'registers by card', ahead, { ...register, isByCard: true }, 'card'],
  ['owner', 'bids by card', live, { ...bid, isByCard: true }, 'card'],
  ['named', 'comes back, by card', ahead, { ...register, isByCard: true, returnedAt: 2 }, 'identity'],
])('%s: %s', (who, _, auction, situation, move) => {
  expect(nextMove(people[who], auction, situation)).toBe(move);
});

test.each([
  ['is told', { bidDeposit: 500 }, 500],
  ['is none where the bidding has none', { maximumBidIncrement: 40 }, 0],
  ['is not known before the bidding is', {}, undefined],
])('the deposit %s', (_, auction, amount) => {
  expect(registrationOf(auction).amount).toBe(amount);
});

test('an unpaid invoice counts for its own auction, if it brings what is missing, until another one is paid', () => {
  const mine = { invoiceNo: '1', auctionId: '7', statusSlug: 'pending', amount: 519 };
  const others = { invoiceNo: '2', auctionId: 8, statusSlug: 'pending' };
  const paid = { invoiceNo: '3', auctionId: 7, statusSlug: 'completed' };
  expect(pendingInvoice([others, mine], 7)).toBe(mine);
  expect(pendingInvoice([others], 7)).toBeUndefined();
  expect(pendingInvoice([mine], 7, 500)).toBe(mine);
  expect(pendingInvoice([mine], 7, 501)).toBeUndefined();
  expect(pendingInvoice([mine, paid], 7)).toBeUndefined();
  expect(pendingInvoice([{ ...mine, auctionId: undefined }], undefined)).toBeUndefined();
});

import { endingOf, type Part } from './ending';

const me = { id: 1, phoneNumber: '500000001' };
const mine = { amount: 480, phoneNumber: me.phoneNumber };
const theirs = { amount: 520, phoneNumber: '500000002' };
const signedIn = { isLoginDone: true, isRegistered: true };

test.each<[string, Part]>([
  ['won', { ...signedIn, isActiveBidder: true, bids: [mine, theirs] }],
  ['wonCentre', { ...signedIn, isZaruvaAuction: true, bids: [mine] }],
  ['outbid', { ...signedIn, isActiveBidder: true, bids: [theirs, mine] }],
  ['registered', { ...signedIn, bids: [theirs] }],
  ['none', { isLoginDone: true, bids: [] }],
  // A guest has no part in it, whatever the last person on this phone did.
  ['none', { isRegistered: true, isActiveBidder: true, bids: [mine] }],
  ['cancelled', { ...signedIn, isCancelled: true, bids: [mine] }],
])('an auction has ended as %s', (ending, part) => {
  expect(endingOf(part, me)).toBe(ending);
});

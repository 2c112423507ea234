import { type Invoice, invoiceFor } from './invoices';

const sentAt = Date.parse('2027-03-14T12:00:00Z');
const wanted = { depositAmount: 500, taxedAmount: 519, auctionId: 4, sentAt };
const pending = { statusSlug: 'pending', amount: 519, createdAt: '2027-03-14T11:58:00Z' };

test.each<[string, boolean, Partial<Invoice>]>([
  ['of the same auction', true, { auctionId: '4', createdAt: '2027-03-01T12:00:00Z' }],
  ['of another auction', false, { auctionId: 5 }],
  ['without an auction, as new as the request', true, {}],
  ['without an auction, but older', false, { createdAt: '2027-03-14T08:00:00Z' }],
  ['over another amount', false, { auctionId: 4, amount: 520 }],
  ['that was paid', false, { auctionId: 4, statusSlug: 'completed' }],
])('an invoice %s is the one whose response was lost: %p', (_, isIt, facts) => {
  expect(invoiceFor(wanted, [{ ...pending, ...facts }]) !== undefined).toBe(isIt);
});

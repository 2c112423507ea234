/*
 * Runs the invoices hook against a test store whose requests are recorded and answered by hand.
 * The single test fails an invoice's creation and then counts the requests for the list.
 */
import { renderHook } from '@testing-library/react-native';
import { updateUserInfo } from '#/features/session/state/user';
import { SADAD_CREATE_INVOICE, SADAD_INVOICE_LISTING } from '#/services/endpoints/payouts';
import { start } from '#/testing/store';
import { useInvoices } from './useInvoices';

test('an invoice that a gateway’s error has left in doubt is looked for', async () => {
  const { store, calls, onPage } = start();
  store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } }));
  renderHook(useInvoices, { wrapper: onPage });
  const asked = (url: string) => calls.filter(({ path }) => path.endsWith(url));
  // Rendering the hook may already have asked for the list, so only the growth after the failure
  // counts.
  const before = asked(SADAD_INVOICE_LISTING).length;
  const requestParam = { depositAmount: 500, auctionId: null, taxedAmount: 519 };
  store.dispatch({ type: 'SADAD_CREATE_INVOICE_REQUEST', payload: { data: { requestParam } } });
  // Without a recorded creation request the optional call does nothing, and the count below then
  // fails the test.
  await asked(SADAD_CREATE_INVOICE)[0]?.answer(null, 504);
  expect(asked(SADAD_INVOICE_LISTING)).toHaveLength(before + 1);
});

import { act } from '@testing-library/react-native';
import { fecthPaymentOptions } from '#/features/payments/state/checkout';
import { MASTERPLAN_PAYMENT_OPTIONS_URL } from '#/services/endpoints/payments';
import { REMOVE_PRE_RESERVE_URL } from '#/services/endpoints/reservations';
import { consts } from '#/services/names/consts';
import { start } from '#/testing/store';
import { removeFromPreReserved } from './hold';

const hold = [
  fecthPaymentOptions({ type: consts.PRODUCT_TYPE_MASTERPLAN, propertyId: 9 }),
  MASTERPLAN_PAYMENT_OPTIONS_URL,
] as const;
const release = [removeFromPreReserved(), REMOVE_PRE_RESERVE_URL] as const;

test.each([
  ['a slow release never frees what is held anew', release, hold],
  ['a release follows the hold that it is for, however slow that is', hold, release],
])('%s', async (_, [first, firstPath], [next, nextPath]) => {
  const { store, calls } = start();
  const sent = () => calls.map(({ path }) => path);
  await act(async () => {
    store.dispatch(first);
    store.dispatch(next);
  });
  expect(sent()).toEqual([firstPath]);
  await calls[0]?.answer({});
  expect(sent()).toEqual([firstPath, nextPath]);
  await calls[1]?.answer({});
});

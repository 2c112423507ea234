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
  ['a slow release never frees what is held anew', [release, hold], [release, hold]],
  ['a release follows the hold that it is for, however slow that is', [hold, release], [hold, release]],
  [
    'what is held and left while a release is slow is released too',
    [release, hold, release],
    [release, hold, release],
  ],
  ['one release does for all who ask for it', [release, release, hold], [release, hold]],
])('%s', async (_, asked, sent) => {
  const { store, calls } = start();
  await act(async () => {
    for (const [action] of asked) store.dispatch(action);
  });
  for (const count of sent.keys()) {
    expect(calls.map(({ path }) => path)).toEqual(sent.slice(0, count + 1).map(([, path]) => path));
    await calls[count]?.answer({});
  }
  expect(calls).toHaveLength(sent.length);
});

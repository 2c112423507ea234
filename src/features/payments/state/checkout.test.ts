import { act } from '@testing-library/react-native';
import {
  MASTERPLAN_PAYMENT_CHECKOUT_URL,
  MASTERPLAN_PAYMENT_OPTIONS_URL,
  MASTERPLAN_PAYMENT_STATUS_URL,
  PAYMENT_CHECKOUT_URL,
  PAYMENT_OPTIONS_URL,
  PAYMENT_STATUS_URL,
} from '#/services/endpoints/payments';
import { start } from '#/testing/store';
import { actionCheckOut, actionCheckPaymentStatus, fecthPaymentOptions } from './checkout';

const checkout = (productType: string) => actionCheckOut({ bodyData: { entityName: 'MADA', productType } });
const status = (type?: string) => actionCheckPaymentStatus({ bodyData: { entityName: 'MADA', type } });

beforeEach(() => jest.spyOn(console, 'debug').mockImplementation(() => {}));
afterEach(() => jest.restoreAllMocks());

test.each([
  [PAYMENT_OPTIONS_URL, fecthPaymentOptions({ propertyId: 1 })],
  [
    `${MASTERPLAN_PAYMENT_OPTIONS_URL}?compoundId=2&entityId=1&statusOnly=false`,
    fecthPaymentOptions({ type: 'masterplan', propertyId: 1, compoundId: 2, statusOnly: false }),
  ],
  [PAYMENT_CHECKOUT_URL, checkout('auction')],
  [MASTERPLAN_PAYMENT_CHECKOUT_URL, checkout('masterplan')],
  [PAYMENT_STATUS_URL, status()],
  [MASTERPLAN_PAYMENT_STATUS_URL, status('masterplan')],
])('the product type chooses %s', async (url, action) => {
  const { store, calls } = start();
  await act(async () => void store.dispatch(action));
  expect(String(jest.mocked(fetch).mock.calls[0]?.[0]).slice(-url.length)).toBe(url);
  await calls[0]?.answer({});
});

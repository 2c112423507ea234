/*
 * Sample visits for withdrawing money, creating a wallet and the pages that report the outcome.
 * The registration success page is shown in three forms, told apart by their flags:
 * `withdrawSuccess`, `isReserve` true and `isReserve` false. Most visits sign in as the owner,
 * while the outcome pages of a wallet payment open as a guest.
 */
import { routes } from '#/services/names/routes';
import type { FeatureVisits } from './visit';

const person = 'owner';

export const payouts = {
  [routes.WALLET_WITHDRAW_PAGE_ROUTE]: { person },
  [routes.WALLET_WITHDRAW_REQUEST_PAGE]: [
    { name: 'first', person, params: { isEditRequested: false } },
    { name: 'edit', person, params: { isEditRequested: true } },
  ],
  [routes.WALLET_PROOF_IMAGE_ROUTE]: {
    person,
    // The file is a PDF despite the `image` key, so `isPdf` has to go with it.
    params: ({ address, language }) => ({
      image: `${address}/files/papers/${language}/licence.pdf`,
      isPdf: true,
    }),
  },
  [routes.RADUZ_WITHDRAW_PAGE_ROUTE]: { person },
  [routes.CREATE_WALLET_PAGE_ROUTE]: { person: 'broker' },
  [routes.SUCCESS_WALLET_PAGE_ROUTE]: { person },
  [routes.SUCCESS_EWALLET_PAYMENT_PAGE_ROUTE]: { params: { IBANNO: 'SA0410000000000000005523' } },
  [routes.FAILED_EWALLET_PAYMENT_PAGE_ROUTE]: {},
  [routes.SUCCESS_REGISTRATION]: [
    {
      name: 'withdrawal',
      params: { withdrawSuccess: true, amount: 1500, RequestID: 61_013, IBNNumber: '**********519' },
    },
    {
      name: 'reservation',
      params: {
        isReserve: true,
        refNumber: 'A-114',
        salePrice: 640_000,
        reservedAmount: 5000,
        RequestID: 3107,
      },
    },
    { name: 'registration', params: { isReserve: false } },
  ],
} satisfies FeatureVisits;

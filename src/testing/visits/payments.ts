import { routes } from '#/services/names/routes';
import { EXAMPLES } from '../../../sandbox/world/examples';
import type { FeatureVisits } from './visit';

/** The owner's first seeded listing. */
const FIRST_POSTING = '700001';
const selectedPackageData = { id: 11, slug: 'starter', defaultQuantity: 10, price: 29 };
const purchase = { person: 'resident', params: { selectedPackageData, propertyId: EXAMPLES.deal } } as const;

export const payments = {
  [routes.PLAN_SCREEN]: { person: 'resident', params: { propertyId: EXAMPLES.deal } },
  // With a plan it would move on to the card page at once.
  [routes.INSIGHTS_PAYMENT_SCREEN]: { person: 'resident', params: { propertyId: EXAMPLES.deal } },
  // Without its order, as after a reload in the browser: with one it would wait for minutes.
  [routes.PAYMENT_PENDING_VIEW]: purchase,
  [routes.SUCCESS_SCREEN]: {
    ...purchase,
    params: {
      ...purchase.params,
      answer: { data: { isTransactionSuccess: true, transactionId: '7400002' } },
    },
  },
  [routes.NEW_PAYMENT_FAILURE]: {
    ...purchase,
    params: ({ language }) => ({
      ...purchase.params,
      answer: { message: { en: 'The bank has declined the card.', ar: 'رفض البنك البطاقة.' }[language] },
    }),
  },
  [routes.COMMISSION_PAGE_ROUTE]: { person: 'owner', params: { id: FIRST_POSTING, RentedFlag: false } },
  [routes.COMMISSION_THANKS_PAGE_ROUTE]: { person: 'owner' },
  [routes.PAYMENT_SECTION_SCREEN]: [
    { name: 'commission', person: 'owner', params: { amount: '6250', postPropertyId: FIRST_POSTING } },
    {
      name: 'subscription',
      person: 'broker',
      params: { amount: '99', isSubscriptionPackage: true, matchmakerReqId: 1 },
    },
  ],
  [routes.PAYMENT_RECEIPT_PAGE_ROUTE]: {
    person: 'owner',
    params: { transactionId: '7400001', amount: 6250 },
  },
} satisfies FeatureVisits;

import { DONTWISH_PAY, OTHER_AMT, STANDARD_FEES } from '#/domain/money/payment';
import {
  PAYMENT_INTENT_URL,
  PROPERTY_COMMISSION_URL,
  UPDATE_PROPERTY_COMMISSION_URL,
} from '#/services/endpoints/payments';
import { ok, route } from '../../server/route';
import { listingOf } from '../posting/convert';
import { ownPosting } from '../posting/postings';

/** In percent of the price, or of a year's rent. */
const RATE = 0.5;
/** The seeded developer's contract covers its commissions. */
const DEVELOPER = 7;

export const startCommissions = () => ({
  /** What each listing's advertiser chose to pay. */
  commissions: new Map<string, object>(),
});
declare module '../../server/route' {
  interface State extends ReturnType<typeof startCommissions> {}
}

export const commission = [
  route('GET', PAYMENT_INTENT_URL, ({ say }) =>
    ok([
      { id: STANDARD_FEES, name: say('Pay the standard fees', 'دفع الرسوم المعتادة') },
      { id: OTHER_AMT, name: say('Pay another amount', 'دفع مبلغ آخر') },
      { id: DONTWISH_PAY, name: say('I don’t wish to pay', 'لا أرغب في الدفع') },
    ]),
  ),

  route('GET', PROPERTY_COMMISSION_URL, ask => {
    const posting = ownPosting(ask, ask.query.postPropertyId);
    const price = posting.accountId === DEVELOPER ? 0 : (listingOf(ask.state, posting)?.price ?? 0);
    return ok({ standardFees: Math.round((price * RATE) / 100) });
  }),

  route<{ postPropertyId: string }>('POST', UPDATE_PROPERTY_COMMISSION_URL, ask => {
    ask.state.commissions.set(String(ownPosting(ask, ask.body.postPropertyId).id), ask.body);
    return ok();
  }),
];

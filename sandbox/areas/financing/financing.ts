import type { Id } from '#/domain/listing/listingRecord';
import {
  CALCULATOR_LEAD_SUBMIT_URL,
  CALCULATOR_URL,
  CALCULATOR_ZAVIVO_BANK_SUBMIT_URL,
  ZOZO_SUBMIT_URL,
} from '#/services/endpoints/financing';
import { partners } from '#/services/names/partners';
import { ok, refuse, route, Stop } from '../../server/route';
import type { Listing } from '../../world/records';
import type { Fields } from '../detail/fields';
import { ownSession, REFUSED } from '../session/accounts';

export const startFinancing = () => ({
  /** Loan applications by lead id, each with the account that opened it. */
  loanLeads: new Map<number, { accountId: unknown; lead: object }>(),
});
declare module '../../server/route' {
  interface State extends ReturnType<typeof startFinancing> {}
}

/** The lender's yearly rate for tenures of up to so many years. */
const RATES = [
  [5, 1.95],
  [10, 2.75],
  [20, 3],
  [25, 3.5],
] as const;
const TENURES = Array.from({ length: 21 }, (_, at) => at + 5).map(years => ({
  tenure_interval: String(years),
  Interest_rate: String(RATES.find(([longest]) => years <= longest)?.[1]),
}));
/** The rent partner refuses incomes below this. */
const LEAST_INCOME = 4000;

/** The rent partner pays a year's rent on a home in the kingdom, and takes it back by the month with a fee of 5 %. */
const monthlyPayment = ({ rent, licence, kind }: Listing) =>
  rent?.usual === 'yearly' && rent.yearly && licence && kind.category !== 'commercial'
    ? Math.round((rent.yearly * 1.05) / 12)
    : undefined;

export const financingFields: Fields = listing => ({
  monthlyRentEMI: monthlyPayment(listing),
  propertyInfo: { propertySubTypeSlug: listing.kind.slug },
});

export const financing = [
  route('GET', CALCULATOR_URL, ({ query, origin, language }) => {
    const lender = { id: 1, loan_url: `${origin}/web/${language}/partners/zavivo`, tenure: TENURES };
    return ok(query.bank === partners.ORVANE ? [lender] : []);
  }),

  route('POST', CALCULATOR_LEAD_SUBMIT_URL, ({ body, say }) =>
    body.mobile === REFUSED ? refuse(say('This number cannot be used.', 'لا يمكن استخدام هذا الرقم.')) : ok(),
  ),

  route<{ leadId: Id | null }>('POST', CALCULATOR_ZAVIVO_BANK_SUBMIT_URL, ask => {
    const { state, body, say } = ask;
    const accountId = ownSession(ask).account.id;
    const lead_id = Number(body.leadId ?? 5001 + state.loanLeads.size);
    if (body.leadId != null && state.loanLeads.get(lead_id)?.accountId !== accountId)
      throw new Stop(404, say('No such application', 'الطلب غير موجود'));
    state.loanLeads.set(lead_id, { accountId, lead: body });
    return ok({ lead_id });
  }),

  route('POST', ZOZO_SUBMIT_URL, ask => {
    ownSession(ask);
    return Number(ask.body.monthlyIncome) < LEAST_INCOME
      ? refuse(ask.say('The income is too low.', 'الدخل أقل من المطلوب.'))
      : ok();
  }),
];

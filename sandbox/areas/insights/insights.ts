import type { Id } from '#/domain/listing/listingRecord';
import { PROPERTY_DETAIL_CHART_URL } from '#/services/endpoints/detail';
import {
  GET_USER_FEEDBACK_API_URL,
  INSIGHTS_VIEW_URL,
  SAVE_INSIGHTS_URL,
  SET_USER_FEEDBACK_API_URL,
} from '#/services/endpoints/insights';
import { ok, refuse, route, type State } from '../../server/route';
import { listingAsked } from '../detail/detail';
import { type Account, ownSession, sessionOf } from '../session/accounts';
import { forecastOf } from './estimates';
import { lockPictures } from './pictures';

type Plan = { total: number; left: number; unlocked: string[] };
type Feedback = { propId: Id };

export const startInsights = () => ({
  /** The broker has a paid plan, and the resident has used the free views. */
  insightPlans: new Map<Account['id'], Plan>([
    [4, { total: 10, left: 7, unlocked: [] }],
    [5, { total: 2, left: 0, unlocked: [] }],
  ]),
  valuationFeedback: new Map<Account['id'], Feedback[]>(),
});
declare module '../../server/route' {
  interface State extends ReturnType<typeof startInsights> {}
}

/** Every account starts with two free views. */
const planOf = ({ insightPlans }: State, { id }: Account): Plan =>
  insightPlans.get(id) ?? { total: 2, left: 2, unlocked: [] };

/** A bought plan takes the place of the earlier one; views that were left are kept. */
export function addViews(state: State, account: Account, views: number) {
  const { left, unlocked } = planOf(state, account);
  state.insightPlans.set(account.id, { total: left + views, left: left + views, unlocked });
}

export const insights = [
  route('GET', `${PROPERTY_DETAIL_CHART_URL}/:id`, ask => ok(forecastOf(listingAsked(ask)))),

  route('GET', INSIGHTS_VIEW_URL, ask => {
    const account = sessionOf(ask)?.account;
    if (!account) return ok({});
    const { total, left, unlocked } = planOf(ask.state, account);
    return ok({ totalViews: total, remaingViews: String(left), propertyIds: unlocked });
  }),

  route<{ propertyId: Id }>('POST', SAVE_INSIGHTS_URL, ask => {
    const { account } = ownSession(ask);
    const { total, left, unlocked } = planOf(ask.state, account);
    const id = String(ask.body.propertyId);
    if (unlocked.includes(id)) return ok();
    if (!left) return refuse(ask.say('You have no views left.', 'لم تبقَ لديك مشاهدات.'));
    ask.state.insightPlans.set(account.id, { total, left: left - 1, unlocked: [...unlocked, id] });
    return ok();
  }),

  route('GET', GET_USER_FEEDBACK_API_URL, ask =>
    ok({ price_valuation_feedback: ask.state.valuationFeedback.get(ownSession(ask).account.id) ?? [] }),
  ),

  route<{ price_valuation_feedback: Feedback[] }>('POST', SET_USER_FEEDBACK_API_URL, ask => {
    const { id } = ownSession(ask).account;
    const all = [
      ...(ask.state.valuationFeedback.get(id) ?? []),
      ...(ask.body.price_valuation_feedback ?? []),
    ];
    ask.state.valuationFeedback.set(id, [...new Map(all.map(entry => [entry.propId, entry])).values()]);
    return ok();
  }),

  ...lockPictures,
];

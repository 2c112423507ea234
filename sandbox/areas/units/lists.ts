import type { Id } from '#/domain/listing/listingRecord';
import { COMPOUND_UNIT_LIST_FILTER_URL, MUHAKATAT_UNITS } from '#/services/endpoints/units';
import { type Ask, ok, route, Stop } from '../../server/route';
import type { Listing, Plot } from '../../world/records';
import { pageOf } from '../listings/listings';
import { homeTest, type Wish } from '../listings/wishes';
import { asHome, childCard } from './cards';
import { childOf, childrenOf, setStatus } from './store';

interface Body extends Wish {
  compoundId?: Id;
  showAvailableOnly?: boolean;
  includeProperties?: boolean;
}

/** Any other sort keeps the order of the numbers. */
const RANKS = new Map<unknown, (home: Listing) => number>([
  ['newest', ({ id }) => -id],
  ['lowestPrice', ({ price }) => price],
  ['highestPrice', ({ price }) => -price],
  ['largestSize', ({ area }) => -area],
]);

function childrenAsked({ state, say }: Omit<Ask, 'body'>, id: Id = '') {
  const parent = state.world.find(id);
  if (parent?.type === 'project' || parent?.type === 'plan') return childrenOf(parent);
  throw new Stop(404, say('No such project', 'المشروع غير موجود'));
}

function filtered(ask: Ask<Body>) {
  const { compoundId, showAvailableOnly, includeProperties, sort, page, pageSize } = ask.body;
  const fits = homeTest({ ...ask.body, parkingCount: ask.body.parkingCount?.toString().replaceAll(' ', '') });
  const rank = RANKS.get(sort) ?? (() => 0);
  const found = childrenAsked(ask, compoundId)
    .map(child => ({ child, home: asHome(child) }))
    .filter(({ home }) => fits(home) && (!showAvailableOnly || home.status === 'available'))
    .sort((a, b) => rank(a.home) - rank(b.home))
    .map(({ child }) => child);
  if (includeProperties === false) return ok({ count: found.length });
  const properties = pageOf(found, { page, pageSize: pageSize ?? 10 }).map(child => childCard(child, ask));
  return ok({ properties, count: found.length });
}

export const units = [
  route('POST', COMPOUND_UNIT_LIST_FILTER_URL, filtered),
  route('POST', MUHAKATAT_UNITS, filtered),
  route<{ id: Id; status: Plot['status'] }>(
    'POST',
    '/sandbox/units',
    ({ state, body: { id = '', status } }) => {
      if (!childOf(state, id)) throw new Stop(404, 'No unit or plot has this id.');
      setStatus(state, id, status ?? 'sold');
      return ok();
    },
  ),
];

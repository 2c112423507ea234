import { FEATURED_PROPERTY_CITIES, MATCHED_DEALS_LIST } from '#/services/endpoints/home';
import { type Ask, ok, route } from '../../server/route';
import type { World } from '../../world/records';
import { isFree, pageOf, search } from '../listings/listings';
import type { Wish } from '../listings/wishes';
import { cardsFor } from '../saved/marks';

/** How many deals a city has at most, by its id: three pages of them, too few for one, and none. */
const DEAL_CITIES: Readonly<Record<string, number>> = { 273: 23, 274: 5, 277: 0 };

/** Who looked at one home sees deals that cost about as much. */
const around = (range: Wish['priceRange']): Wish['priceRange'] => {
  const [{ min, max } = {}] = range ?? [];
  const price = Number(min);
  return price && price === Number(max) ? [{ min: price * 0.7, max: price * 1.3 }] : range;
};

/** The best that fits; where land subdivision plans fit too, one stands at the fourth place. */
export function dealsFor(world: World, { page, pageSize, ...wish }: Wish) {
  const wanted = { ...wish, priceRange: around(wish.priceRange) };
  const homes = search(world, wanted).filter(({ offer }) => offer.type !== 'listing' || isFree(offer));
  const [plan] = search(world, { ...wanted, plans: 'all' });
  const most = DEAL_CITIES[String(wish.cityId)] ?? 0;
  return (plan ? homes.toSpliced(3, 0, plan) : homes).slice(0, most);
}

export const deals = [
  route('GET', FEATURED_PROPERTY_CITIES, ({ state, language }) =>
    ok(
      state.world.cities
        .filter(({ id }) => id in DEAL_CITIES)
        .map(({ id, name }) => ({ id, cityId: id, name: name[language] })),
    ),
  ),

  route('POST', MATCHED_DEALS_LIST, (ask: Ask<Wish>) => {
    const found = dealsFor(ask.state.world, ask.body);
    const { page, pageSize = 10 } = ask.body;
    return ok({ properties: pageOf(found, { page, pageSize }).map(cardsFor(ask)), count: found.length });
  }),
];

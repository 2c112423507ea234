import { MUHAKATAT_LIST_URL } from '#/services/endpoints/plans';
import { MASTERPLAN_BANNER_URL } from '#/services/endpoints/results';
import { type Ask, ok, route } from '../../server/route';
import { cardOf } from '../listings/cards';
import { type Found, pageOf, search } from '../listings/listings';
import { listOf } from '../listings/lists';
import type { Wish } from '../listings/wishes';

type Body = Wish & { includeProperties?: boolean };

/** A plan as the plan lists carry it: its pictures have whole addresses. */
const planItem =
  (ask: Omit<Ask, 'body'>) =>
  ({ offer }: Found) => ({
    ...cardOf(offer, ask),
    propertyFiles: {
      images: offer.media.images.map(name => ({
        name: `${ask.origin}/files/compound/${offer.id}/images/${name}/w=800`,
      })),
    },
  });

/** City and zone 0 stand for all; a plan fits when one of its free plots fits purpose, price and size. */
function planList(ask: Ask<Body>) {
  const { cityId, zoneId, type, priceRange, propertySizeRange, sort, includeProperties } = ask.body;
  const found = search(ask.state.world, {
    plans: 'all',
    cityId: Number(cityId) || null,
    zoneId: Number(zoneId) || null,
    type,
    priceRange,
    propertySizeRange,
    sort,
  });
  return ok({
    ...listOf(ask, found, { includeProperties: false }),
    properties: includeProperties === false ? [] : pageOf(found, ask.body).map(planItem(ask)),
  });
}

/** The plans whose plots can be reserved, with only the fields that the results' banner is sent. */
const banner = (ask: Ask<Body>) => ({
  ...ok(),
  bannerImage: `${ask.origin}/content/images/${ask.language}/masterplans.webp`,
  properties: search(ask.state.world, { ...ask.body, plans: 'master' })
    .map(planItem(ask))
    .map(({ id, propertyFiles, projectInfo }) => {
      const { title, salePriceMin, salePriceMax, conversionUnit, city, tags } = projectInfo ?? {};
      return {
        id,
        propertyFiles,
        projectInfo: { title, salePriceMin, salePriceMax, conversionUnit, city, tags },
      };
    }),
});

export const plans = [
  route('POST', MASTERPLAN_BANNER_URL, banner),
  route('POST', MUHAKATAT_LIST_URL, planList),
];

import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { type RouteName, routes } from '#/services/names/routes';
import type { Id } from './listingRecord';

type Move = { how: 'replace' | 'navigate' | 'push'; route: RouteName; mark: object };

const similarHome = { route: routes.DETAIL_SIMILAR_PROPERTY_PAGE_ROUTE, mark: { isSimilarProperty: true } };
const similarProject = { route: routes.COMPOUND_DETAIL_PAGE_ROUTE, mark: { isSimilarCompound: true } };

/**
 * How a similar listing opens from a page about another one, with a mark for its parameters. Pages of one kind
 * take each other's place, so that the way back stays short; from all other pages nothing opens.
 */
export function decideNavigationType(open: readonly RouteName[], type?: Id): Move | undefined {
  const top = open.at(-1);
  const isProject = same(type, consts.PROPERTY_COMPOUND_TYPE_ID);
  if (!isProject && !same(type, consts.PROPERTY_TYPE_ID)) return undefined;
  const target = isProject ? similarProject : similarHome;
  if (top === routes.DETAIL_SIMILAR_PROPERTY_PAGE_ROUTE) return { how: 'replace', ...target };
  if (top !== routes.PROPERTY_DETAIL_PAGE_ROUTE && top !== routes.COMPOUND_DETAIL_PAGE_ROUTE)
    return undefined;
  if (!isProject) return { how: 'navigate', ...target };
  const below = open.slice(0, -1);
  const isDeep = below.includes(top) || below.includes(routes.PROPERTY_DETAIL_PAGE_ROUTE);
  return { how: isDeep ? 'replace' : 'push', ...target };
}

import { consts } from '#/services/names/consts';
import { type RouteName, routes } from '#/services/names/routes';
import { decideNavigationType } from './similarMove';

const {
  PROPERTY_TYPE_ID: home,
  PROPERTY_COMPOUND_TYPE_ID: project,
  PROPERTY_MUHAKATAT_TYPE_ID: plan,
} = consts;
const {
  SRP_PAGE_ROUTE: results,
  PROPERTY_DETAIL_PAGE_ROUTE: homePage,
  COMPOUND_DETAIL_PAGE_ROUTE: projectPage,
  DETAIL_SIMILAR_PROPERTY_PAGE_ROUTE: similarPage,
} = routes;

test.each<[RouteName[], number, string | undefined, RouteName | undefined]>([
  [[results, homePage], home, 'navigate', similarPage],
  [[results, homePage, similarPage], home, 'replace', similarPage],
  [[results, homePage, similarPage], project, 'replace', projectPage],
  [[results, projectPage], project, 'push', projectPage],
  [[results, homePage, projectPage], project, 'replace', projectPage],
  [[results, homePage], plan, undefined, undefined],
  [[results], home, undefined, undefined],
  [[], home, undefined, undefined],
])('from %j a listing of type %s opens by %s', (open, type, how, route) => {
  const move = decideNavigationType(open, String(type));
  expect([move?.how, move?.route]).toEqual([how, route]);
});

// Opens and closes every page. One alone: `npx jest phones/walk -t ROUTE`.
import { readFileSync } from 'node:fs';
import { KIT } from '#/app/kit/route';
import { routes } from '#/services/names/routes';
import { type PlannedVisit, visits } from '#/testing/visits/all';
import { backEnd, errors, install, quit, world } from './support/app';
import { currentRoute, go, seeHomes, signIn } from './support/steps';

const GUEST = 'guest';

/** Who the running app is ready for. A start is slow, so it serves all of a person's pages until one fails. */
let readyFor: string | undefined;

async function walk(person: string, route: string, target: [route: string, params?: object]) {
  const isReady = readyFor === person;
  readyFor = undefined;
  if (!isReady) {
    await install();
    await seeHomes();
    if (person !== GUEST) await signIn(person);
  }
  try {
    await go(...target);
    expect(currentRoute()).toBe(route);
    await go(routes.BOTTOMBAR_HOME_PAGE_ROUTE, { screen: routes.SRP_PAGE_ROUTE });
    expect(currentRoute()).toBe(routes.SRP_PAGE_ROUTE);
    if (!errors.size) readyFor = person;
  } finally {
    if (!readyFor) await quit();
  }
}

const families = readFileSync('src/app/kit/families.ts', 'utf8').match(/(?<=samples as )\w+/g)!;
test.each(families)('kit: %s', family => walk(GUEST, KIT, [KIT, { family }]));

const byPerson = (a: PlannedVisit, b: PlannedVisit) => (a.phone ?? '').localeCompare(b.phone ?? '');
for (const { title, route, phone = GUEST, target } of visits.toSorted(byPerson))
  test(title, () => walk(phone, route, target({ world, address: backEnd.address, language: 'ar' })));

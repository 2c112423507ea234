// Opens and closes every page; then the person leaves, and nothing of theirs may stay for the next one.
// One page alone: `npx jest phones/walk -t ROUTE`, and with what stays of its person: `-t 'ROUTE|leaves nothing'`.
import { readFileSync } from 'node:fs';
import { KIT } from '#/app/kit/route';
import { routes } from '#/services/names/routes';
import { type PlannedVisit, visits } from '#/testing/visits/all';
import { PEOPLE } from '#/testing/visits/visit';
import { app, backEnd, errors, install, quit, world } from './support/app';
import { phone } from './support/nativeModules';
import { leftBehind, personalTexts } from './support/privacy';
import { currentRoute, give, go, leaveTo, press, seeHomes, signIn, type } from './support/steps';

const GUEST = 'guest';

/** Who the running app is ready for. A start is slow, so it serves all of a person's pages until one fails. */
let readyFor: string | undefined;

async function startAs(person: string) {
  const isReady = readyFor === person;
  readyFor = undefined;
  if (isReady) return;
  await install();
  await seeHomes();
  if (person !== GUEST) await signIn(person);
}

async function walk(person: string, route: string, target: [route: string, params?: object], given?: object) {
  await startAs(person);
  try {
    if (given) await give(given);
    const before = personalTexts(person).length;
    await go(...target);
    expect(currentRoute()).toBe(route);
    if (route in require('#/app/latePages').recordedPages)
      expect(personalTexts(person).slice(before)).toEqual([]);
    await leaveTo(routes.SRP_PAGE_ROUTE);
    expect(currentRoute()).toBe(routes.SRP_PAGE_ROUTE);
    if (!errors.size) readyFor = person;
  } finally {
    if (!readyFor) await quit();
  }
}

const families = readFileSync('src/app/kit/families.ts', 'utf8').match(/(?<=samples as )\w+/g)!;
test.each(families)('kit: %s', family => walk(GUEST, KIT, [KIT, { family }]));

async function signOut() {
  const { Alert } = require('react-native');
  const asked = jest.spyOn(Alert, 'alert');
  await go(routes.ACCOUNT_HOME_PAGE_ROUTE);
  await press('button', 'تسجيل الخروج');
  const [, , buttons] = asked.mock.lastCall as [string, string, { onPress: () => void }[]];
  await app.act(async () => buttons.at(-1)?.onPress());
}

async function deleteAccount() {
  await go(routes.DELETE_ACCOUNT_PAGE_ROUTE);
  await type('سبب حذف الحساب', 'وجدت بيتًا');
  await press('button', 'حذف');
  await press('button', 'حذف حسابي');
}

/** They show nothing but what is the person's own. */
const OWN: readonly string[] = [
  routes.POST_PROPERTY_MY_LIST_PAGE_ROUTE,
  routes.SUB_USER_ACTIVITY_PAGE_ROUTE,
  routes.MY_REQUIREMENTS_PAGE_ROUTE,
  routes.MY_REQUIREMENT_PAGE_DETAILS,
  routes.WALLET_DESIGN,
  routes.SADAD_INVOICES,
  routes.MUHAKATAT_MYBOOKINGS_PAGE,
  routes.REGISTERED_AUCTIONS_PAGE_ROUTE,
];

/** The back end ends the session: each of these pages has to offer a way back in. */
async function expire(person: string) {
  await fetch(`${backEnd.address}/sandbox/expire`, { method: 'POST' });
  for (const visit of visits)
    if (personOf(visit) === person && OWN.includes(visit.route)) {
      await go(...visit.target({ world, address: backEnd.address, language: 'ar' }));
      await app.screen.findAllByText(/^(تم تسجيل خروجك|يرجى تسجيل الدخول لعرض)/);
      await leaveTo(routes.MORE_PAGE_SCREEN);
    }
}

async function leave(person: string) {
  await startAs(person);
  await expire(person);
  await signIn(person);
  await (person === PEOPLE.plain ? deleteAccount() : signOut());
  await app.waitFor(() => expect(phone.storage.has('LOGIN_OBJECT')).toBe(false));
  expect(leftBehind()).toEqual([]);
  expect([...phone.traces]).toEqual([]);
}

const personOf = (visit: PlannedVisit): string => visit.phone ?? GUEST;
for (const person of new Set(visits.map(personOf))) {
  for (const { title, route, target, given } of visits.filter(visit => personOf(visit) === person))
    test(title, () => {
      const scene = { world, address: backEnd.address, language: 'ar' } as const;
      return walk(person, route, target(scene), given?.(scene));
    });
  if (person !== GUEST) test(`${person} leaves nothing behind`, () => leave(person));
}

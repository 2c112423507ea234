/*
 * Checks that pages without tabs read the same in English when the back end retypes its values.
 * Visits are grouped by person and split into rounds, and a round shares one page, opened by the
 * first test that needs it. A test reads the visit as usual, leaves it, sets the fault and reads
 * it again, without the lines that change by themselves.
 */
import type { Page } from '@playwright/test';
import { visits } from '../../src/testing/visits/all';
import { expect, signedIn } from '../support/test';
import { freshPage, test } from './test';
import { leaveVisit, openVisit, rememberStart, reportedErrors, startApp } from './visiting';

test.use({ trace: 'off', keepsSessions: true });
test.slow();

const MOST = 12;
const people = [...new Set(visits.map(({ phone }) => phone))];
/**
 * Deals each person's visits out in turn, at most 12 to a round: 30 visits make 3 rounds of 10,
 * the first with numbers 0, 3, 6 and so on.
 */
const rounds = people.flatMap(person => {
  const own = visits.filter(({ phone, hasTabs }) => phone === person && !hasTabs);
  const count = Math.ceil(own.length / MOST);
  return Array.from({ length: count }, (_, at) => own.filter((_, index) => index % count === at));
});

/** What changes by itself: times, visitors, and which photo of a gallery shows. */
const MOVING = /timer|\d+[smhd] |\d\d:\d\d|people are viewing|photo|gallery|- img/i;
const said = async (page: Page) => {
  const lines = (await page.locator('body').ariaSnapshot()).split('\n').filter(line => !MOVING.test(line));
  return lines
    .join('\n')
    .replace(/- text:|['":-]/g, '')
    .split(/\s+/)
    .join(' ');
};

for (const round of rounds)
  test.describe(() => {
    // The tests of a round share `page`, so they must run one after another in the same worker.
    test.describe.configure({ mode: 'default' });
    let page: Page | undefined;
    test.afterAll(() => page?.close());

    for (const visit of round)
      test(`${visit.title} says the same whatever the types of ids and amounts`, async ({
        context,
        backEnd,
        server,
      }) => {
        const scene = { address: server, language: 'en' } as const;
        // Also true after a failed test, as Playwright then goes on in a new worker, where `page`
        // is unset.
        if (!page) {
          page = await freshPage(context);
          if (visit.phone) await signedIn(page, backEnd, visit.phone);
          await startApp(page, scene);
          await rememberStart(page);
        }
        await openVisit(page, visit, scene);
        const usual = await said(page);
        await leaveVisit(page);
        await backEnd.fault('', { retyped: true });
        await openVisit(page, visit, scene);
        expect.soft(await said(page)).toEqual(usual);
        await leaveVisit(page);
        expect(await reportedErrors(page), 'reported errors').toEqual([]);
      });
  });

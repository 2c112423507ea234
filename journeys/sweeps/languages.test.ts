import type { Page } from '@playwright/test';
import { visits } from '../../src/testing/visits/all';
import { expect, signedIn } from '../support/test';
import { accessibilityFaults, rawTexts, tooWide } from './findings';
import { freshPage, test } from './test';
import { leaveVisit, openVisit, rememberStart, reportedErrors, saveScreenshot, startApp } from './visiting';

test.use({ trace: 'off', keepsSessions: true });
test.slow();

/** A start of the app shows at most so many pages and a tab, which lets the workers share the sweep evenly. */
const MOST = 12;

/** What each start shows: pages of one person. A tab comes last, because nothing closes it. */
const rounds = [...new Set(visits.map(({ phone }) => phone))].flatMap(person => {
  const own = visits.filter(({ phone }) => phone === person);
  const tabs = own.filter(({ hasTabs }) => hasTabs);
  const others = own.filter(({ hasTabs }) => !hasTabs);
  const count = Math.max(tabs.length, Math.ceil(others.length / MOST));
  return Array.from({ length: count }, (_, at) => [
    ...others.filter((_, index) => index % count === at),
    ...tabs.slice(at, at + 1),
  ]);
});

for (const round of rounds)
  for (const language of ['ar', 'en'] as const)
    test.describe(() => {
      test.describe.configure({ mode: 'default' });
      /** The running app. A failure ends the worker, so the next test starts another. */
      let page: Page | undefined;
      test.afterAll(() => page?.close());

      for (const visit of round)
        test(`${visit.title} reads well in ${language}`, async ({ context, backEnd, server }) => {
          const scene = { address: server, language };
          if (!page) {
            page = await freshPage(context);
            if (visit.phone) await signedIn(page, backEnd, visit.phone);
            await startApp(page, scene);
            await rememberStart(page);
          }
          await openVisit(page, visit, scene);

          expect.soft(await rawTexts(page), 'raw texts').toEqual([]);
          expect.soft(await tooWide(page), 'wider than the screen').toEqual([]);
          // A notice that fades during the check lacks contrast, so a finding must show twice.
          const faults = await accessibilityFaults(page);
          expect.soft(faults.length ? await accessibilityFaults(page) : faults, 'accessibility').toEqual([]);
          await saveScreenshot(page, `${visit.title} ${language}`);
          await leaveVisit(page);
          expect(await reportedErrors(page), 'reported errors').toEqual([]);
        });
    });

import type { Page } from '@playwright/test';
import { type PlannedVisit, visits } from '../../src/testing/visits/all';
import type { Scene } from '../../src/testing/visits/visit';
import { type BackEnd, expect, signedIn } from '../support/test';
import { freshPage, test } from './test';
import { leaveVisit, openVisit, rememberStart, reportedErrors, startApp } from './visiting';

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

type Look = { page: Page; backEnd: BackEnd; visit: PlannedVisit; scene: Omit<Scene, 'world'> };

/** One test for each visit, in which `look` finds its page open. */
export function sweep(language: Scene['language'], title: string, look: (seen: Look) => Promise<void>) {
  for (const round of rounds)
    test.describe(() => {
      test.describe.configure({ mode: 'default' });
      /** The running app. A failure ends the worker, so the next test starts another. */
      let page: Page | undefined;
      test.afterAll(() => page?.close());

      for (const visit of round)
        test(`${visit.title} ${title}`, async ({ context, backEnd, server }) => {
          const scene = { address: server, language };
          if (!page) {
            page = await freshPage(context);
            if (visit.phone) await signedIn(page, backEnd, visit.phone);
            await startApp(page, scene);
            await rememberStart(page);
          }
          await openVisit(page, visit, scene);
          await look({ page, backEnd, visit, scene });
          await leaveVisit(page);
          expect(await reportedErrors(page), 'reported errors').toEqual([]);
        });
    });
}

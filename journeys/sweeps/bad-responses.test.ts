// The back end refuses everything, or sends `null` for whatever a record may lack: no page may break or hold anybody fast.
import type { Fault } from '../../sandbox/server/faults';
import { ACCESS_TOKEN_URL, TOKEN_VERIFY_URL } from '../../src/services/endpoints/session';
import { routes } from '../../src/services/names/routes';
import { visits } from '../../src/testing/visits/all';
import { expect, signedIn } from '../support/test';
import { rawTexts } from './findings';
import { test } from './test';
import { currentRoute, openVisit, reportedErrors, saveScreenshot, startApp } from './visiting';

test.use({ trace: 'off' });

test.slow();

const TROUBLES: Record<string, Omit<Fault, 'path'>> = {
  refusals: { body: { status: false, message: '', data: null } },
  'null values': { nulls: 'values' },
  'null fields': { nulls: 'fields' },
};

/** Pages about a failure, and those that can do nothing without their lists. On all others a missing list is empty. */
const MAY_FAIL: ReadonlySet<string> = new Set([
  routes.FAILED_EWALLET_PAYMENT_PAGE_ROUTE,
  routes.PAYMENT_FAILED,
  routes.NEW_PAYMENT_FAILURE,
  routes.POST_PROPERTY_FORM_PAGE_ROUTE,
  routes.POST_PROJECT_LITE,
  routes.POST_SHARE_REQUIREMENT,
  routes.MY_REQUIREMENT_PAGE_DETAILS,
  routes.REQUIREMENT_LANDING_SCREEN,
  routes.PLAN_SCREEN,
  routes.PAYMENT_SECTION_SCREEN,
  routes.AUCTION_FAQ_PAGE_ROUTE,
]);

for (const visit of visits)
  for (const [trouble, fault] of Object.entries(TROUBLES))
    test(`${visit.title} survives ${trouble}`, async ({ page, backEnd, server }) => {
      if (visit.phone) await signedIn(page, backEnd, visit.phone);
      await backEnd.fault('', fault);
      // The session's renewal is spared, or a guest would see the page in the person's place. A map's style is no record.
      const spared = [TOKEN_VERIFY_URL, ACCESS_TOKEN_URL, ...(fault.nulls ? ['/outside/atlas/'] : [])];
      for (const path of spared) await backEnd.fault(path, { delayMs: 1 });
      const scene = { address: server, language: 'ar' } as const;
      await startApp(page, scene);
      await openVisit(page, visit, scene);

      expect.soft(await rawTexts(page), 'raw texts').toEqual([]);
      if (fault.nulls && !MAY_FAIL.has(visit.route))
        await expect.soft(page.getByRole('button', { name: 'إعادة المحاولة' }), 'failures').toHaveCount(0);
      await saveScreenshot(page, `${visit.title} ${trouble}`);

      const wayOut = visit.hasTabs
        ? page.getByRole('tab', { selected: false, name: /^(المزيد|بحث|البحث)$/ })
        : page.getByRole('button', { name: /^(رجوع|إغلاق|القائمة)$/ });
      // A notice may cover the button for some seconds; a dialog without one of its own must yield to the back key.
      const dialog = page.locator('[aria-modal]').filter({ hasNot: wayOut });
      // A form may ask once whether one means to leave it.
      await expect(async () => {
        // The page beneath may take its time to draw.
        if ((await currentRoute(page)) !== visit.route) return;
        // A managed page in the dialog would keep the key for itself.
        if (await dialog.count()) await page.evaluate(() => (document.activeElement as HTMLElement).blur());
        if (await dialog.count()) await page.keyboard.press('Escape');
        await wayOut.first().click({ timeout: 2000 });
        await expect.poll(() => currentRoute(page), { timeout: 3000 }).not.toBe(visit.route);
      }, 'a way back').toPass({ timeout: 30_000 });
      expect(await reportedErrors(page), 'reported errors').toEqual([]);
    });

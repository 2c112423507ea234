import type { Page } from '@playwright/test';
import { routes } from '../../src/services/names/routes';
import { testIds } from '../../src/services/names/testIds';
import { goTo, start as startApp } from '../support/openAt';
import { type BackEnd, signedIn } from '../support/test';

/** Finds elements only on the page in front: covered pages keep their elements. */
const shown = (page: Page, testId: string) =>
  page.locator(`[data-testid="${testId}"]:not([aria-hidden=true] *)`);
export const brokers = (page: Page) => shown(page, testIds.MATCHEDAGENTS);
export const requirement = (page: Page) => shown(page, testIds.REQCARD);

/** Starts the app as the resident, who has twelve requirements. */
export async function start(page: Page, backEnd: BackEnd) {
  await signedIn(page, backEnd, '500000005');
  await startApp(page);
}

/** Opens a requirement by its id alone, as the home card and the match notice do. */
export const openRequirement = (page: Page, requirementId: number) =>
  goTo(page, routes.MY_REQUIREMENT_PAGE_DETAILS, { data: { requirementId } });

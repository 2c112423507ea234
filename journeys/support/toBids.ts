import { expect, type Page } from '@playwright/test';

/** From an auction's page to the one for bids, whose button reads the same. */
export async function toBids(page: Page) {
  await page.getByRole('button', { name: 'Place a bid' }).filter({ visible: true }).last().click();
  const raise = page.getByRole('button', { name: /^Raise/ });
  await expect(raise.and(page.locator(':not([aria-hidden=true] *)'))).toBeVisible();
}

import type { Page } from '@playwright/test';
import { expect, settled } from './test';

/** The map of the page in front. */
export const map = (page: Page) => page.getByTestId('map').last();

/** Waits until the map has loaded, stands still and takes gestures. */
export async function atRest(page: Page) {
  await expect(map(page)).toHaveAttribute('aria-busy', 'false', { timeout: 30_000 });
  await settled(page);
}

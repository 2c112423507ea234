import type { Page } from '@playwright/test';
import { expect } from './test';

/** The map of the page in front. */
export const map = (page: Page) => page.getByTestId('map').last();

/** It has loaded and stands still. */
export const atRest = (page: Page) =>
  expect(map(page)).toHaveAttribute('aria-busy', 'false', { timeout: 30_000 });

import type { Page } from '@playwright/test';
import { expect, open, test } from '../support/test';
import { accessibilityFaults, rawTexts, tooWide } from '../sweeps/findings';
import { SCREEN } from '../sweeps/visiting';

test.use({ viewport: SCREEN });

const LATE_PAGES = /latePages-\w+\.js/;
const faults = async (page: Page) => [
  ...(await rawTexts(page)),
  ...(await tooWide(page)),
  ...(await accessibilityFaults(page)),
];

for (const [language, search] of [
  ['ar', /^عقارات للبيع/],
  ['en', /^Buy & Rental/],
] as const)
  test(`the first run reads well on a small phone in ${language}, also after it could not load`, async ({
    page,
  }) => {
    await page.route(LATE_PAGES, route => route.abort());
    await open(page, '/', { language, isFirst: true });
    const failure = page.getByTestId('failedPage');
    await expect(failure).toBeVisible();
    await expect(page.getByRole('tablist')).toBeHidden();
    await page.unroute(LATE_PAGES);
    await failure.getByRole('button').click();

    const way = page.getByRole('button', { name: search });
    await expect(way).toBeVisible();
    expect(await faults(page)).toEqual([]);
    await way.click();
    await expect(page.getByRole('radio')).toHaveCount(4);
    expect(await faults(page)).toEqual([]);
  });

import type { Page } from '@playwright/test';
import { DEVELOPMENTS } from '../../sandbox/world/developments';
import type { Plan, Project } from '../../sandbox/world/records';
import { createWorld } from '../../sandbox/world/world';
import { SAVE_FAV_URL, UN_SAVE_FAV_URL } from '../../src/services/endpoints/saved';
import { consts } from '../../src/services/names/consts';
import { button, heading } from '../support/find';
import { goTo, openAt } from '../support/openAt';
import { expect, signedIn, test } from '../support/test';

/** Without those of covered pages, which have no roles. */
const cardsOf = (page: Page) => page.getByTestId('childCard').filter({ has: page.getByRole('link') });

/** Scrolls a virtual list until its last card shows, and returns the numbers of all cards on the way. */
async function scrollThrough(page: Page, last: string) {
  const seen = new Set<string>();
  await expect(async () => {
    const numbers = await cardsOf(page)
      .getByText(/^(Unit|Plot) no\. /)
      .allTextContents();
    if (new Set(numbers).size < numbers.length) seen.add('a card twice');
    for (const number of numbers) seen.add(number.replace(/.* /, ''));
    await cardsOf(page).last().scrollIntoViewIfNeeded();
    expect([...seen]).toContain(last);
  }).toPass({ intervals: [100] });
  return [...seen];
}

const world = createWorld();

test('a project’s units are listed by purpose, paged, saved and filtered', async ({ page, backEnd }) => {
  test.slow();
  const project = world.find(DEVELOPMENTS.mixedProject) as Project;
  const available = project.units.filter(({ status }) => status === 'available');
  const forSale = available.filter(({ purpose }) => purpose === 'sale');
  const numbersOf = (units: Project['units']) => units.map(({ unit }) => unit?.number ?? '');
  const cards = cardsOf(page);
  await signedIn(page, backEnd, '500000002');
  await openAt(page, 'COMPOUND_DETAIL_PAGE_ROUTE', { params: { id: project.id } });
  await expect(heading(page, 'Units (37)')).toBeVisible();
  await expect(cards).toHaveCount(4);
  await expect(button(page, 'Show 33 more')).toBeVisible();

  await test.step('a heart saves the project too, and takes back only the unit', async () => {
    // The same address also takes the mark that the project was seen.
    const idsAt = async (path: string) =>
      (await backEnd.requests(path))
        .map(({ body }) => body as { type: unknown; entityIds: { id: number }[] })
        .filter(({ type }) => type === consts.SAVE_TYPE_PROPERTY)
        .map(({ entityIds }) => entityIds[0]?.id);
    await button(cards.first(), 'Save').click();
    await expect.poll(async () => (await idsAt(SAVE_FAV_URL)).sort()).toEqual([project.id, project.id + 1]);
    await button(cards.first(), 'Saved').click();
    await expect.poll(() => idsAt(UN_SAVE_FAV_URL)).toEqual([project.id + 1]);
  });

  await test.step('the row for rent lists rentals only', async () => {
    const rentals = numbersOf(available.filter(({ purpose }) => purpose === 'rent'));
    await button(page, /^For rent From/).click();
    await expect(button(page, 'Rent')).toBeVisible();
    await expect(heading(page, 'Units (12)')).toBeVisible();
    expect(await scrollThrough(page, rentals.at(-1) ?? '')).toEqual(rentals);
  });

  await test.step('after a look at a reservation no card stands twice', async () => {
    await button(page, 'Rent').click();
    await page.getByRole('radio', { name: 'Buy' }).click();
    await button(page, 'Apply').click();
    await expect(heading(page, 'Units (25)')).toBeVisible();
    const numbers = numbersOf(forSale);
    await scrollThrough(page, numbers[12] ?? '');
    await button(cards.filter({ hasText: `Unit no. ${numbers[12]}` }), 'Reserve').click();
    await button(page, 'Continue').click();
    await expect(heading(page, 'Units (25)')).toBeHidden();
    await button(page, 'Back').click();
    expect(await scrollThrough(page, numbers.at(-1) ?? '')).not.toContain('a card twice');
  });

  await test.step('the filter page counts what it will show', async () => {
    const openCount = async () => {
      await button(page, 'Filters').click();
      await button(page, 'See how many units match').click();
    };
    const isFitting = ({ bedrooms }: Project['units'][number]) => bedrooms === 2 || bedrooms === 3;
    const fitting = forSale.filter(isFitting);
    const toRent = available.filter(unit => unit.purpose === 'rent' && isFitting(unit));
    await backEnd.steer('POST', 'units', { id: forSale[12]?.id, status: 'available' });
    await openCount();
    await expect(button(page, 'Show 25 units')).toBeVisible();
    for (const name of ['2', '3'])
      await page
        .getByRole('group', { name: 'Bedrooms' })
        .getByRole('checkbox', { name, exact: true })
        .click();
    await expect(button(page, `Show ${fitting.length} units`)).toBeVisible();
    // The purpose that is chosen already changes nothing.
    await page.getByRole('radio', { name: 'Buy' }).click();
    await button(page, `Show ${fitting.length} units`).click();
    await expect(heading(page, `Units (${fitting.length})`)).toBeVisible();
    expect(await scrollThrough(page, numbersOf(fitting).at(-1) ?? '')).toEqual(numbersOf(fitting));

    await button(page, 'Filters').click();
    await page.getByRole('radio', { name: 'Rent' }).click();
    await button(page, 'See how many units match').click();
    await expect(button(page, `Show ${toRent.length} units`)).toBeVisible();
    await button(page, 'Back').click();
    await expect(heading(page, `Units (${fitting.length})`)).toBeVisible();
    await expect(button(page, 'Buy')).toBeVisible();

    await openCount();
    await button(page, 'Reset').click();
    await button(page, 'Show 25 units').click();
    await expect(heading(page, 'Units (25)')).toBeVisible();
  });
});

test('the plot filter changes the list only when it is confirmed, to as many as it said', async ({
  page,
}) => {
  const plan = world.find(DEVELOPMENTS.masterPlan) as Plan;
  const LIMIT = 1_250_000;
  const cheap = plan.plots.filter(({ status, price }) => status === 'available' && price <= LIMIT);
  const show = button(page, `Show ${cheap.length} plots`);
  const narrow = async () => {
    await button(page, 'Filters').click();
    await expect(button(page, 'Show 25 plots')).toBeVisible();
    await page.getByRole('button', { name: /^Maximum price/ }).click();
    await page.getByRole('radio', { name: `SAR ${LIMIT.toLocaleString('en')}`, exact: true }).click();
    await expect(show).toBeVisible();
    await expect(page.getByRole('dialog', { name: 'Maximum price' })).toBeHidden();
  };
  await openAt(page, 'MUHAKATAT_DETAIL_PAGE', { param: { id: plan.id } });
  await button(page, 'Show 21 more').click();

  await narrow();
  await page.goBack();
  await expect(show).toBeHidden();
  await expect(heading(page, 'Plots (25)')).toBeVisible();

  await narrow();
  await show.click();
  await expect(heading(page, `Plots (${cheap.length})`)).toBeVisible();
  await expect(button(page, 'Filters 1')).toBeVisible();
  const numbers = cheap.map(({ number }) => number);
  expect(await scrollThrough(page, numbers.at(-1) ?? '')).toEqual(numbers);

  await test.step('a look at one plot’s map leaves it', async () => {
    await cardsOf(page).first().getByRole('link').click();
    await page.getByTestId('planLocation').getByRole('button').click();
    await button(page, 'List view').waitFor();
    await button(page, 'Close').click();
    await button(page, 'Back').click();
    await expect(heading(page, `Plots (${cheap.length})`)).toBeVisible();
    await expect(button(page, 'Filters 1')).toBeVisible();
  });

  await button(page, 'Back').click();
  await expect(heading(page, 'Plots (25)')).toBeVisible();
});

test('a project that a link opens over another one’s filtered units has a list of its own', async ({
  page,
}) => {
  const [first, second] = [DEVELOPMENTS.mixedProject, DEVELOPMENTS.largeProject];
  const free = (world.find(second) as Project).units.filter(({ status }) => status === 'available');
  await openAt(page, 'COMPOUND_DETAIL_PAGE_ROUTE', { params: { id: first } });
  await button(page, /^For rent From/).click();
  const rentals = heading(page, 'Units (12)');
  await expect(rentals).toBeVisible();
  // The list draws its further cards one after another.
  await cardsOf(page).nth(2).waitFor();
  const firstCards = async () => (await cardsOf(page).allInnerTexts()).slice(0, 3);
  const shown = await firstCards();

  await goTo(page, 'COMPOUND_DETAIL_PAGE_ROUTE', { params: { id: second } });
  await button(page, /^Show \d+ more$/).click();
  await expect(heading(page, `Units (${free.length})`)).toBeVisible();
  await expect(button(page, 'Purpose')).toBeVisible();
  await button(page, 'Back').click();
  await expect(button(page, `Show ${free.length - 4} more`)).toBeVisible();
  await button(page, 'Back').click();
  await expect(rentals).toBeVisible();
  await expect(button(page, 'Rent')).toBeVisible();
  await expect.poll(firstCards).toEqual(shown);
});

import { followLink } from '../support/door';
import { button, cards, field, heading } from '../support/find';
import { goTo, openAt } from '../support/openAt';
import { expect, open, settled, signedIn, tabTo, test } from '../support/test';

test('a home is searched, opened, saved and left again without a pointer', async ({ page }) => {
  await open(page, '/', { language: 'en' });
  const enter = () => page.keyboard.press('Enter');
  const search = button(page, /^Search/);
  await tabTo(page, search);
  await enter();
  await expect(page.locator(':focus')).toContainText('Search homes');

  // The cities go once one is chosen.
  await tabTo(page, button(page, 'Riyadh'));
  await enter();
  await expect(page.locator(':focus')).toContainText('Districts');
  await tabTo(page, button(page, 'Show homes'));
  await enter();
  await expect(search).toBeFocused();

  const card = cards(page).getByRole('link').first();
  await tabTo(page, card);
  await enter();
  await expect(page.locator(':focus').getByTestId('detailPage')).toBeVisible();
  await tabTo(page, button(page.getByTestId('detailHeader'), 'Save'));
  await enter();
  await page.goBack();
  await expect(card).toBeFocused();
  await expect(button(cards(page).first(), 'Saved')).toBeVisible();

  await settled(page);
  await search.press('Enter');
  await expect(heading(page, 'Search homes')).toBeFocused();
});

test('a dialog that comes up with its page keeps the focus', async ({ page, backEnd }) => {
  await signedIn(page, backEnd, '500000004');
  // The first page waits for its script, and would come before its dialog.
  await openAt(page, 'CREATE_WALLET_PAGE_ROUTE');
  await field(page, 'IBAN').waitFor();
  await goTo(page, 'POST_PROPERTY_MY_LIST_PAGE_ROUTE');
  const dialog = page.getByRole('dialog');
  await dialog.waitFor();
  await settled(page);
  await expect(dialog.getByRole('heading')).toBeFocused({ timeout: 1000 });
});

test('whoever follows a link from a sheet to another tab finds the focus again after Back', async ({
  page,
}) => {
  await open(page, '/', { language: 'en' });
  const search = button(page, /^Search/);
  await search.waitFor();
  await settled(page);
  await search.press('Enter');
  await expect(page.locator(':focus')).toContainText('Search homes');
  await followLink(page, '/link/auction?tabType=all&cityid=273');
  await expect(page).toHaveURL(/auctions$/);
  await expect(heading(page, 'Search homes')).toBeHidden();
  await page.goBack();
  await expect(search).toBeFocused();
});

test('Back from another tab takes the focus along', async ({ page }) => {
  await open(page, '/', { language: 'en' });
  await cards(page).first().waitFor();
  await settled(page);
  await followLink(page, '/link/auction?tabType=all&cityid=273');
  await expect(page.locator(':focus')).toContainText('Ended');
  await page.goBack();
  await expect(page.locator(':focus')).toContainText('Villa');
});

test('a second press of the key that closed a page doesn’t open it again', async ({ page }) => {
  await open(page, '/', { language: 'en' });
  const card = cards(page).getByRole('link').first();
  await card.waitFor();
  await settled(page);
  await card.press('Enter');
  await expect(page.locator(':focus').getByTestId('detailPage')).toBeVisible();
  // The page does it itself: a busy machine would stretch the pause.
  await button(page, 'Back').evaluate(async (back: HTMLElement) => {
    back.click();
    await new Promise(done => setTimeout(done, 160));
    const enter = new KeyboardEvent('keydown', { key: 'Enter', bubbles: true, cancelable: true });
    document.activeElement?.dispatchEvent(enter);
  });
  await settled(page);
  await expect(card).toBeFocused();
});

test('a key that is held down presses once', async ({ page }) => {
  await open(page, '/', { language: 'en' });
  const search = button(page, /^Search/);
  await search.waitFor();
  await settled(page);
  await search.press('Enter');
  await tabTo(page, button(page, 'Close'));
  // The focus returns to the button that opens the page.
  await page.keyboard.down('Enter');
  await expect(search).toBeFocused();
  await settled(page);
  await page.keyboard.down('Enter');
  await page.keyboard.up('Enter');
  await settled(page);
  await expect(search).toBeFocused();
});

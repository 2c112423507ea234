import { button, cards, heading } from '../support/find';
import { expect, open, settled, tabTo, test } from '../support/test';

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
  await tabTo(page, button(page, 'Save'));
  await enter();
  await page.goBack();
  await expect(card).toBeFocused();
  await expect(button(cards(page).first(), 'Saved')).toBeVisible();

  await settled(page);
  await search.press('Enter');
  await expect(heading(page, 'Search homes')).toBeFocused();
});

import { press } from '../support/find';
import { expect, open, test } from '../support/test';

test('the auctions tab explains auctions and answers questions about them', async ({ page }) => {
  await open(page, '/auctions', { language: 'en' });

  await press(page, 'Help');
  await press(page, 'How do auctions work?');
  const steps = page.getByRole('dialog', { name: 'How auctions work' });
  await expect(steps.getByRole('listitem')).toHaveCount(3);
  await press(page, 'Close');
  await expect(steps).toBeHidden();

  await press(page, 'Help');
  await press(page, 'Frequently asked questions');
  await expect(page.getByText('Why was the time extended?')).toBeVisible();
});

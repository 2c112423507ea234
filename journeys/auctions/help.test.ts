import { expect, open, test } from '../support/test';

test('the auctions tab explains auctions and answers questions about them', async ({ page }) => {
  await open(page, '/auctions', { language: 'en' });
  const press = (name: string) => page.getByRole('button', { name, exact: true }).last().click();

  await press('Help');
  await press('How do auctions work?');
  const steps = page.getByRole('dialog', { name: 'How auctions work' });
  await expect(steps.getByRole('listitem')).toHaveCount(3);
  await press('Close');
  await expect(steps).toBeHidden();

  await press('Help');
  await press('Frequently asked questions');
  await expect(page.getByText('Why was the time extended?')).toBeVisible();
});

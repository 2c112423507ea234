import { EXAMPLES } from '../../sandbox/world/examples';
import { AUCTION_LIST_URL } from '../../src/services/endpoints/auctions';
import { SAVE_ALL_SERVER_FAV_URL, SAVE_FAV_URL } from '../../src/services/endpoints/saved';
import { consts } from '../../src/services/names/consts';
import { expect, open, signedIn, test } from '../support/test';

test('the dashboard counts what the person has, anew on every return', async ({ page, backEnd }) => {
  await signedIn(page, backEnd);
  await open(page, '/profile-page', { language: 'en' });
  const entry = (name: string) => page.getByRole('button', { name: new RegExp(`^${name}`) });
  await expect(page.getByText('Welcome back')).toBeVisible();
  await expect(entry('Saved items')).toHaveText(/0$/);
  const counts = async (path: string) =>
    (await backEnd.requests(path)).flatMap(({ body }) =>
      (body as { onlyCount?: boolean }).onlyCount ? [body] : [],
    );
  await expect.poll(() => counts(AUCTION_LIST_URL)).toEqual([{ onlyCount: true }]);
  await expect.poll(() => counts(SAVE_ALL_SERVER_FAV_URL)).toHaveLength(2);

  // Saved on another phone.
  const { data } = await backEnd.signIn('500000001');
  const entityIds = [{ id: EXAMPLES.rental, propIdentityType: consts.PROPERTY_TYPE_ID }];
  await backEnd.ask(SAVE_FAV_URL, { entityIds, type: consts.SAVE_TYPE_PROPERTY }, data.token);
  await entry('Registered auctions').click();
  await expect(page).toHaveURL(/registered-auctions-page-route$/);
  await page.goBack();
  await expect(entry('Saved items')).toHaveText(/1$/);

  await page.getByRole('button', { name: 'My account' }).click();
  await page.getByRole('button', { name: 'My dashboard' }).click();
  await expect(page).toHaveURL(/profile-page$/);
});

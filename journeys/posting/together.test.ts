import { PP_IMAGE_UPLOAD_URL } from '../../src/services/endpoints/files';
import { PP_DETAILS_URL, PP_FEATURES_URL, PP_MEDIA_URL } from '../../src/services/endpoints/posting';
import { PEOPLE } from '../../src/testing/visits/visit';
import { act, cards } from '../myListings/myListings';
import { openLink } from '../support/door';
import { addFiles, photo } from '../support/files';
import { goTo } from '../support/openAt';
import { expect, test } from '../support/test';
import { resume } from './resume';

test('a draft, an edit above it and a new listing above both keep and save their own', async ({
  page,
  backEnd,
}) => {
  test.slow();
  await resume(page, backEnd, PEOPLE.owner, {
    [PP_DETAILS_URL]: { mainTypeId: '2', propertyTypeId: '401', price: '45000' },
    [PP_FEATURES_URL]: { Bedroom: '3' },
  });
  const next = page.getByRole('button', { name: 'Next', exact: true });
  const tiles = page.getByRole('button', { name: /^Photo \d/ });
  const step = (counter: string) => expect(page.getByRole('button', { name: counter })).toBeVisible();
  const saved = async () =>
    (await backEnd.requests(PP_MEDIA_URL))
      .filter(({ method }) => method === 'PUT')
      .map(({ body }) =>
        (body as { PropertyFiles: { name: string }[] }).PropertyFiles.map(({ name }) => name),
      );
  const uploaded = expect.stringMatching(/^upload-/);

  await test.step('the draft still uploads a photo when a link covers it', async () => {
    await step('5/7');
    await addFiles(page, 'Add photos', 'Choose from the gallery', [await photo(1)]);
    await expect(tiles).toHaveCount(1);
    await backEnd.fault(PP_IMAGE_UPLOAD_URL, { delayMs: 3000, times: 1 });
    await addFiles(page, 'Add photos', 'Choose from the gallery', [await photo(2)]);
    await openLink(page, '/link/myproperty?type=active');
    await act(cards(page).first(), 'Edit');
  });

  await test.step('the edit has the photos of its listing', async () => {
    for (const counter of ['1/7', '2/7', '3/7', '4/7']) {
      await step(counter);
      await next.click();
    }
    await expect(tiles).not.toHaveCount(0);
    const count = await tiles.count();
    await page.getByRole('button', { name: 'Delete, Photo 1', exact: true }).click();
    await page.getByRole('button', { name: 'Delete', exact: true }).click();
    await expect(tiles).toHaveCount(count - 1);
    await next.click();
    await step('6/7');
    expect(await saved()).toEqual([Array(count - 1).fill(expect.not.stringMatching(/^upload-/))]);
  });

  await test.step('a new listing starts empty, and leads back to the edit', async () => {
    const params = { screen: 'POST_PROPERTY_FORM_PAGE_ROUTE', params: { freshProperty: true } };
    await goTo(page, 'POST_PROPERTY_PAGE_ROUTE', params);
    await step('1/7');
    await expect(page.getByRole('radio', { checked: true })).toHaveCount(0);
    await page.goBack();
    await step('6/7');
  });

  await test.step('the draft has its own photos, and moves on beneath the next link', async () => {
    await page.goBack();
    await expect(cards(page).first()).toBeVisible();
    await page.goBack();
    await expect(tiles).toHaveCount(2);
    await backEnd.fault(PP_MEDIA_URL, { method: 'PUT', delayMs: 3000, times: 1 });
    const answer = page.waitForResponse(
      response => response.url().includes(PP_MEDIA_URL) && response.request().method() === 'PUT',
    );
    await next.click();
    await openLink(page, '/link/myproperty?type=active');
    await expect(cards(page).first()).toBeVisible();
    await answer;
    expect((await saved()).at(-1)).toEqual([uploaded, uploaded]);
    await expect(cards(page).first()).toBeVisible();
    await page.goBack();
    await step('6/7');
  });
});

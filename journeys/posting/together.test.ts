import { PP_IMAGE_UPLOAD_URL } from '../../src/services/endpoints/files';
import {
  PP_AMENITIES_URL,
  PP_DETAILS_URL,
  PP_FEATURES_URL,
  PP_MEDIA_URL,
  PP_VERIFICATION_URL,
} from '../../src/services/endpoints/posting';
import { listingStatus } from '../../src/services/names/listingStatus';
import { PEOPLE } from '../../src/testing/visits/visit';
import { act, cards, listed } from '../myListings/myListings';
import { openLink } from '../support/door';
import { addFiles, photo } from '../support/files';
import { button, field } from '../support/find';
import { goTo, start } from '../support/openAt';
import { expect, NOT_THE_APP, signedIn, test } from '../support/test';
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

test('whoever looks through a listing undoes nothing that is changed on a second phone, and its text has its price', async ({
  page,
  backEnd,
}) => {
  test.slow();
  const [home] = await listed(backEnd, PEOPLE.owner, listingStatus.TAB_TYPE_ACTIVE);
  const id = home!.postPropertyId;
  await signedIn(page, backEnd, PEOPLE.owner);
  const headers = { ...NOT_THE_APP, authorization: (await backEnd.signIn(PEOPLE.owner)).data.token };
  const stored = async (url: string) =>
    (await (await page.request.get(`${url}?id=${id}`, { headers })).json()).data;
  const changeElsewhere = async (url: string, changes: object) =>
    page.request.put(url, { headers, data: { ...(await stored(url)), ...changes } });
  const next = async (counter: string) => {
    await button(page, 'Next').click();
    await page.getByText(counter).waitFor();
  };
  const toPrice = async () => {
    const params = { screen: 'POST_PROPERTY_FORM_PAGE_ROUTE', params: { propertyId: id } };
    await goTo(page, 'POST_PROPERTY_PAGE_ROUTE', params);
    await page.getByText('1/7').waitFor();
    await next('2/7');
    await next('3/7');
  };

  await start(page);
  await toPrice();
  await expect(field(page, 'Sale price')).toHaveValue('1,300,000');
  await changeElsewhere(PP_DETAILS_URL, { price: '1250000' });
  await next('4/7');
  await next('5/7');
  await expect(page.getByRole('button', { name: /^Photo \d/ })).not.toHaveCount(0);
  const [cover] = (await stored(PP_MEDIA_URL)).PropertyFiles;
  await changeElsewhere(PP_MEDIA_URL, { PropertyFiles: [cover] });
  await next('6/7');
  await next('7/7');
  await button(page, 'Skip for now').click();
  await button(page, 'Skip and submit').click();
  await expect(page.getByRole('heading', { name: 'Your listing is up to date' })).toBeVisible();
  // Both changes, and the skipped deed: that hands in a listing that was rejected meanwhile.
  const saves = (await backEnd.requests('/post-property/')).filter(({ method }) => method === 'PUT');
  const sent = [PP_DETAILS_URL, PP_MEDIA_URL, PP_VERIFICATION_URL];
  expect(saves.map(({ path }) => path)).toEqual(sent);

  await test.step('also a price whose form has closed before it was saved', async () => {
    await changeElsewhere(PP_AMENITIES_URL, { isAutoGenerated: true });
    await page.goBack();
    await toPrice();
    await field(page, 'Sale price').fill('1190000');
    await backEnd.fault(PP_DETAILS_URL, { method: 'PUT', delayMs: 5000, times: 1 });
    await button(page, 'Next').click();
    await page.goBack();
    await toPrice();
    await expect(field(page, 'Sale price')).toHaveValue('1,190,000');
    await expect.poll(async () => (await stored(PP_AMENITIES_URL)).description).toContain('1,190,000');
  });
});

import type { Page } from '@playwright/test';
import { createWorld } from '../../sandbox/world/world';
import { PP_IMAGE_UPLOAD_URL } from '../../src/services/endpoints/files';
import { PP_BASIC_URL, PP_MEDIA_URL } from '../../src/services/endpoints/posting';
import { consts } from '../../src/services/names/consts';
import { listingStatus } from '../../src/services/names/listingStatus';
import { PEOPLE } from '../../src/testing/visits/visit';
import { listed } from '../myListings/myListings';
import { addFiles, photo, sized } from '../support/files';
import { goTo } from '../support/openAt';
import { type BackEnd, expect, NOT_THE_APP, open, signedIn, test } from '../support/test';

async function openForm(page: Page, params: object) {
  await page.getByRole('tablist').waitFor();
  await goTo(page, 'POST_PROPERTY_PAGE_ROUTE', { screen: 'POST_PROPERTY_FORM_PAGE_ROUTE', params });
}

test.slow();

/** Opens a draft with five photos, at the step after the photos. */
async function openDraft(page: Page, backEnd: BackEnd, server: string, prepare?: () => Promise<void>) {
  await signedIn(page, backEnd);
  // The app renews its own token when it starts, so the test needs another one.
  const { token } = (await backEnd.signIn('500000001')).data;
  const send = async (method: string, path: string, body?: FormData | string) =>
    (
      await (
        await fetch(server + path, { method, body, headers: { ...NOT_THE_APP, authorization: token } })
      ).json()
    ).data;

  const district = createWorld().districts[0]!;
  const place = { listingTypeId: consts.PP_SALE_ID, cityId: district.city.id, districtId: district.id };
  const { id } = await send('POST', PP_BASIC_URL, JSON.stringify(place));
  /** Adds photos as on another phone. */
  const add = async (...numbers: number[]): Promise<string[]> => {
    const form = new FormData();
    for (const number of numbers)
      form.append('files', new Blob([new Uint8Array((await photo(number)).buffer)]), 'image.webp');
    const { PropertyFiles = [] } = (await stored()) ?? {};
    const names = await send('POST', PP_IMAGE_UPLOAD_URL, form);
    const all = [...PropertyFiles, ...names.map((name: string) => ({ name }))];
    await send('PUT', PP_MEDIA_URL, JSON.stringify({ id, PropertyFiles: all }));
    return names;
  };
  const stored = () => send('GET', `${PP_MEDIA_URL}?id=${id}`);
  const names = await add(1, 2, 3, 4, 5);

  await prepare?.();
  const start = async (step = '6/7') => {
    await open(page, '/more', { language: 'en' });
    await openForm(page, { propertyId: id, draftProperty: true });
    await page.getByText(step).waitFor();
  };
  await start();
  return { names, start, stored, add };
}

test('photos survive a bad network, and a private video signs nobody out', async ({
  page,
  backEnd,
  server,
}) => {
  const { names, stored } = await openDraft(page, backEnd, server, () => page.clock.install());
  const next = page.getByRole('button', { name: 'Next', exact: true });
  const tiles = page.getByRole('button', { name: /^Photo \d/ });
  const link = page.getByLabel('YouTube video (optional)');

  await test.step('a failed read of the photos keeps Next closed', async () => {
    await backEnd.fault(PP_MEDIA_URL, { method: 'GET', status: 500 });
    await page.getByRole('button', { name: 'Back' }).last().click();
    await expect(page.getByRole('button', { name: 'Try again' })).toBeVisible();
    await expect(next).toBeDisabled();
    await backEnd.mend();
    expect((await stored()).PropertyFiles).toHaveLength(5);
    await page.getByRole('button', { name: 'Try again' }).click();
    await expect(tiles).toHaveCount(5);
    await expect(tiles.first().locator('img')).toHaveJSProperty('naturalWidth', 800);
  });

  await test.step('an upload that hangs ends when a slow line would be done, and its photo stays', async () => {
    await backEnd.fault(PP_IMAGE_UPLOAD_URL, { delayMs: 600_000, times: 1 });
    await addFiles(page, 'Add photos', 'Choose from the gallery', [sized(await photo(6), 4_000_000)]);
    const progress = page.getByRole('progressbar', { name: 'Photo 6' });
    await expect(progress).toBeVisible();
    // A slow connection may need this long for 4 MB.
    await page.clock.runFor(400_000);
    await expect.poll(() => backEnd.requests(PP_IMAGE_UPLOAD_URL)).toHaveLength(2);
    await expect(progress).toBeVisible();
    await page.clock.runFor(31_000);
    await expect(page.getByText(/^Something went wrong/)).toBeVisible();
    await expect(page.getByRole('progressbar')).toHaveCount(0);
    await expect(tiles).toHaveCount(5);
    await expect(page.getByText('Not sent')).toBeVisible();
    await backEnd.fault(PP_IMAGE_UPLOAD_URL, { status: 500, times: 1 });
    await next.click();
    await expect.poll(() => backEnd.requests(PP_IMAGE_UPLOAD_URL)).toHaveLength(3);
    await expect(page.getByText('Not sent')).toBeVisible();
    await expect(link).toBeVisible();
  });

  await test.step('a private video is named and removed', async () => {
    await link.fill('https://example.com');
    await expect(next).toBeDisabled();
    await link.fill('https://youtu.be/private');
    await expect(page.getByText(/^This video is private/)).toBeVisible();
    await expect(link).toHaveValue('');
  });

  await test.step('a video that nobody can find is not saved either, however soon the form is sent', async () => {
    await link.fill('https://youtu.be/missing');
    await next.click();
    await expect(page.getByText(/^This video can’t be found/)).toBeVisible();
    await expect(link).toHaveValue('');
    await link.fill(' https://youtu.be/tour1 ');
    await expect(page.getByText('Dar Al Manzil')).toBeVisible();
  });

  await test.step('a file of the wrong kind is left out by name, and the rest is saved', async () => {
    const notes = { name: 'notes.txt', mimeType: 'text/plain', buffer: Buffer.from('notes') };
    await addFiles(page, 'Add photos', 'Choose from the gallery', [notes, await photo(7)]);
    await expect(page.getByText(/JPG or PNG\snotes\.txt/)).toBeVisible();
    await expect(tiles).toHaveCount(7);
    await expect(page.getByText('Not sent')).toHaveCount(0);
    expect((await backEnd.requests(PP_IMAGE_UPLOAD_URL)).at(-1)?.body).toMatchObject([
      { field: 'files', name: 'image1.webp', type: 'image/jpeg' },
    ]);

    await tiles.last().click();
    await expect(page.getByTestId('uploadedFile').locator('img')).toHaveJSProperty('naturalWidth', 800);
    await page.getByTestId('uploadedFile').getByRole('button', { name: 'Close' }).click();

    await page.getByRole('button', { name: 'Delete, Photo 1' }).click();
    await page.getByRole('button', { name: 'Delete', exact: true }).click();
    await expect(tiles).toHaveCount(6);
    await next.click();
    await expect(link).toBeHidden();
    expect(await stored()).toMatchObject({
      videoURL: 'https://youtu.be/tour1',
      PropertyFiles: [...names.slice(1), ...Array(2).fill(expect.stringMatching(/^upload-/))].map(name => ({
        name,
      })),
    });
  });
});

test('a draft is found at the photos that were added and deleted, and not saved', async ({
  page,
  backEnd,
  server,
}) => {
  const { names, start, stored, add } = await openDraft(page, backEnd, server);
  const tiles = page.getByRole('button', { name: /^Photo \d/ });
  const back = page.getByRole('button', { name: 'Back' }).last();
  await back.click();
  await addFiles(page, 'Add photos', 'Choose from the gallery', [await photo(6)]);
  await expect(tiles).toHaveCount(6);
  await page.getByRole('button', { name: 'Delete, Photo 1' }).click();
  await page.getByRole('button', { name: 'Delete', exact: true }).click();
  await expect(tiles).toHaveCount(5);

  const others = await add(7);
  await start('5/7');
  await expect(tiles).toHaveCount(6);
  await expect(tiles.last().locator('img')).toHaveJSProperty('naturalWidth', 800);
  await page.getByRole('button', { name: 'Next', exact: true }).click();
  await page.getByText('6/7').waitFor();
  expect((await stored()).PropertyFiles).toMatchObject(
    [...names.slice(1), ...others, expect.stringMatching(/^upload-/)].map(name => ({ name })),
  );
  await back.click();
  await expect(tiles).toHaveCount(6);

  await backEnd.fault(PP_IMAGE_UPLOAD_URL, { drop: true });
  await addFiles(page, 'Add photos', 'Choose from the gallery', [await photo(8)]);
  await expect(page.getByText('Not sent')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('Your last changes were not saved')).toBeVisible();
});

test('on a slow line photos arrive one by one, and only what failed goes again, by itself if the line broke', async ({
  page,
  context,
  backEnd,
  server,
}) => {
  await openDraft(page, backEnd, server);
  await page.getByRole('button', { name: 'Back' }).last().click();
  const tiles = page.getByRole('button', { name: /^Photo \d/ });
  await expect(tiles).toHaveCount(5);
  await backEnd.steer('DELETE', 'log');
  const sent = async () => (await backEnd.requests(PP_IMAGE_UPLOAD_URL)).flatMap(({ body }) => body);
  const add = async (...numbers: number[]) => {
    const photos = await Promise.all(numbers.map(photo));
    const large = photos.map(one => sized(one, 100_000));
    await addFiles(page, 'Add photos', 'Choose from the gallery', large);
  };
  const line = await context.newCDPSession(page);
  const conditions = { latency: 400, downloadThroughput: 50_000, uploadThroughput: 50_000 };
  const connect = (isOnline: boolean) =>
    line.send('Network.emulateNetworkConditions', { ...conditions, offline: !isOnline });
  await connect(true);

  await backEnd.fault(PP_IMAGE_UPLOAD_URL, { status: 500, times: 1 });
  await add(1, 2, 3, 4, 5, 6);
  const bars = page.getByRole('progressbar');
  await expect(bars).toHaveCount(6);
  const previews = page.locator('img[src^="blob:"]');
  await expect(previews.last()).toHaveJSProperty('naturalWidth', 800);
  await expect
    .poll(() =>
      bars.evaluateAll(all => all.map(bar => Number(bar.ariaValueNow)).filter(share => share % 100)),
    )
    .toHaveLength(1);
  // At the second tap, the next photo stands in the place of the deleted one. The app must keep that photo.
  await page.getByRole('button', { name: 'Delete, Photo 10' }).dblclick();
  await expect(tiles).toHaveCount(9);
  await page.getByRole('button', { name: 'Try again, Photo 10' }).click();
  await expect(tiles).toHaveCount(10);
  const names = [0, 1, 2, 3, 5, 0].map(number => ({ name: `image${number}.webp` }));
  expect(await sent()).toMatchObject(names);
  // The app doesn't download photos that are on the phone.
  await expect(previews).toHaveCount(5);

  await backEnd.fault(PP_IMAGE_UPLOAD_URL, { drop: true });
  await add(7);
  await expect(page.getByText('Not sent')).toBeVisible();
  await backEnd.mend();
  await connect(false);
  await expect(page.getByText('No internet connection')).toBeVisible();
  await connect(true);
  await expect(tiles).toHaveCount(11);
});

test('the photos of a listing on the market are replaced, in Arabic', async ({ page, backEnd }) => {
  const active = async () => (await listed(backEnd, PEOPLE.owner, listingStatus.TAB_TYPE_ACTIVE))[0]!;
  const { id, postPropertyId, userPropertyFiles: before } = await active();
  await signedIn(page, backEnd, PEOPLE.owner);
  await open(page, '/more');
  await openForm(page, { propertyId: postPropertyId });
  const next = page.getByRole('button', { name: 'التالي', exact: true });
  for (const step of [1, 2, 3, 4]) {
    await page.getByText(new RegExp(`^${step}/`)).waitFor();
    await next.click();
  }

  const tiles = page.getByRole('button', { name: /^الصورة \d/ });
  await expect(tiles).toHaveCount(before.length);
  await expect(tiles.first().locator('img')).toHaveAttribute('src', new RegExp(`/${id}/`));
  await page.getByRole('button', { name: /^حذف.*الصورة 1$/ }).click();
  await page.getByRole('button', { name: 'حذف', exact: true }).click();
  await expect(tiles).toHaveCount(before.length - 1);
  await addFiles(page, 'إضافة صور', 'اختيار من المعرض', [await photo(1)]);
  await expect(tiles).toHaveCount(before.length);
  await next.click();
  await expect(tiles).toHaveCount(0);
  expect(await active()).toMatchObject({
    id,
    userPropertyFiles: [...before.slice(1), { name: expect.stringMatching(/^upload-/) }],
  });

  await page.getByRole('button', { name: 'رجوع' }).last().click();
  await expect(tiles).toHaveCount(before.length);
  await backEnd.fault(PP_IMAGE_UPLOAD_URL, { drop: true });
  await addFiles(page, 'إضافة صور', 'اختيار من المعرض', [await photo(2)]);
  await expect(page.getByText('لم يُرفع')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('لم تُحفظ تعديلاتك الأخيرة')).toBeVisible();
});

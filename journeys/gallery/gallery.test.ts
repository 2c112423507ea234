import { readFile } from 'node:fs/promises';
import type { Locator, Page } from '@playwright/test';
import { EXAMPLES } from '../../sandbox/world/examples';
import type { Listing } from '../../sandbox/world/records';
import { createWorld } from '../../sandbox/world/world';
import { PROPERTY_DETAIL_URL } from '../../src/services/endpoints/detail';
import { COMPOUND_GALLERY_URL } from '../../src/services/endpoints/projects';
import { consts } from '../../src/services/names/consts';
import { events } from '../../src/services/names/events';
import { routes } from '../../src/services/names/routes';
import { opened, recorded } from '../support/door';
import { goTo, start } from '../support/openAt';
import { expect, settled, signedIn, test } from '../support/test';

// The first document of a journey waits for the PDF library and for the brochure's pictures to be drawn.
test.slow();
const FIRST_DOCUMENT = { timeout: 30_000 };

const world = createWorld();

async function openExample(page: Page, language: 'ar' | 'en') {
  await start(page, language);
  await goTo(page, routes.PROPERTY_DETAIL_PAGE_ROUTE, { params: { id: EXAMPLES.media } });
}

const gallery = (page: Page) => page.getByTestId('gallery');
const counter = (page: Page) => gallery(page).getByRole('tabpanel').getByTestId('mediaCounter');
/** The file name of the image in the middle of the gallery. */
const shownImage = (page: Page) =>
  gallery(page).evaluate(frame => {
    const isSeen = (image: HTMLImageElement) => {
      const { left, right } = image.getBoundingClientRect();
      return image.naturalWidth > 0 && left < innerWidth / 2 && right > innerWidth / 2;
    };
    return [...frame.querySelectorAll('img')].findLast(isSeen)?.src.match(/images\/([^/]+)/)?.[1];
  });

/** Swipes to the next image. */
async function toNext(page: Page, language: 'ar' | 'en') {
  await settled(page);
  await page.mouse.move(language === 'ar' ? 60 : 330, 350);
  await page.mouse.down();
  await page.mouse.move(language === 'ar' ? 360 : 30, 350, { steps: 6 });
  await page.mouse.up();
}

const WORDS = {
  en: {
    tabs: ['Photos', 'Video', '360° view', 'Floor plan', 'Brochure1', 'Brochure2'],
    video: 'Video',
    photo: 'Photo',
    download: 'Download',
    saved: 'Brochure downloaded',
    count: (at: number, of: number) => `${at} / ${of}`,
  },
  ar: {
    tabs: ['الصور', 'الفيديو', 'جولة \u200e360°', 'مخطط الدور', 'الكتيّب1', 'الكتيّب2'],
    video: 'مقطع فيديو',
    photo: 'الصورة',
    download: 'تنزيل',
    saved: 'تم تنزيل الكتيّب',
    count: (at: number, of: number) => `${of} / ${at}`,
  },
};

/** Taps through the three pages of the open brochure, and downloads it. */
async function readBrochure(page: Page, language: 'ar' | 'en') {
  const { count, download, saved } = WORDS[language];
  await expect(counter(page)).toHaveText(count(1, 3), FIRST_DOCUMENT);
  for (const next of [2, 3, 1]) {
    await page.mouse.click(160, 350);
    await expect(counter(page)).toHaveText(count(next, 3));
    await expect(page.getByRole('img', { name: `${next} / 3` })).toBeInViewport({ ratio: 0.99 });
  }
  const saving = page.waitForEvent('download');
  await page.getByRole('button', { name: download }).click();
  const file = await saving;
  expect(file.suggestedFilename()).toBe('brochure.pdf');
  expect(await readFile(await file.path(), 'latin1')).toMatch(/^%PDF/);
  await expect(page.getByText(saved)).toBeVisible();
}

for (const language of ['ar', 'en'] as const)
  test(`${language}: from a listing's second picture to its second brochure`, async ({ page, backEnd }) => {
    const { tabs, video, photo, count } = WORDS[language];
    await openExample(page, language);
    const carousel = page.getByTestId('mediaCarousel');
    await expect(carousel.getByTestId('mediaCounter')).toHaveText(count(1, 5));
    await expect(carousel.getByRole('button').first()).toHaveAccessibleName(video);
    await carousel.getByRole('button', { name: video }).nth(1).scrollIntoViewIfNeeded();
    await carousel.getByRole('button', { name: `${photo} 3` }).scrollIntoViewIfNeeded();
    await carousel.getByRole('button', { name: `${photo} 4` }).click();

    await expect.poll(() => shownImage(page)).toBe('living-1-day.jpg');
    await toNext(page, language);
    await expect.poll(() => shownImage(page), { timeout: 3000 }).toBe('kitchen-2-noon.jpg');
    await expect(gallery(page).getByRole('tab')).toHaveText(tabs);
    await page.getByRole('tab', { name: tabs[5] }).click();
    await readBrochure(page, language);
    expect(await backEnd.requests('brochure-1.pdf')).toEqual([]);
  });

test('the slideshow stays where somebody has turned to', async ({ page }) => {
  await page.clock.install();
  await openExample(page, 'en');
  await page.getByRole('button', { name: 'Open the gallery, 1 / 5' }).click();
  await expect.poll(() => shownImage(page)).toBe('villa-2-dusk.jpg');
  await toNext(page, 'en');
  await expect.poll(() => shownImage(page)).toBe('living-1-day.jpg');
  await page.clock.runFor(6000);
  expect(await shownImage(page)).toBe('living-1-day.jpg');
});

test("a project's brochure comes from the projects' files", async ({ page, backEnd }) => {
  const id = world.projects[0]?.id;
  const { data: galleryState } = await backEnd.ask(`${COMPOUND_GALLERY_URL}/${id}/gallery`);
  await start(page, 'en');
  await goTo(page, routes.TABS_GALLERY, {
    galleryState,
    propertyData: { id, projectInfo: { title: 'Oasis' } },
  });
  await page.getByRole('tab', { name: 'Brochure' }).click();
  await readBrochure(page, 'en');
  expect(await backEnd.requests(`/compound/${id}/brochure/`)).not.toEqual([]);
});

test('a zoomed image hides the tabs, and the next gallery has them again', async ({ page }) => {
  await openExample(page, 'en');
  const all = page.getByRole('button', { name: 'Open the gallery, 1 / 5' });
  const tab = page.getByRole('tab', { name: 'Photos' });
  await all.click();
  await expect.poll(() => shownImage(page)).toBe('villa-2-dusk.jpg');
  await expect
    .poll(() => shownImage(page), { message: 'the slideshow goes on', timeout: 10_000 })
    .toBe('living-1-day.jpg');
  await page.mouse.dblclick(160, 350, { delay: 30 });
  await expect(tab).not.toBeInViewport();
  const picture = page.getByTestId('child-1').getByTestId('fullPicture');
  await expect.poll(async () => (await picture.boundingBox())?.width).toBeGreaterThan(1000);
  await page.getByRole('button', { name: 'Close' }).click();
  await all.click();
  await expect(tab).toBeInViewport();
  for (const name of [events.IMAGE_ZOOM_OUT_EVENT, events.CLOSE_GALLERY_EVENT])
    expect(await recorded(page, name), name).toHaveLength(1);
});

test.describe('by touch', () => {
  test.use({ hasTouch: true });

  test("the grid's viewer hides its bars for a pinch until a double tap, and for a hold in landscape", async ({
    page,
    backEnd,
  }) => {
    const session = await page.context().newCDPSession(page);
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...xs: number[]) =>
      session.send('Input.dispatchTouchEvent', { type, touchPoints: xs.map((x, id) => ({ id, x, y: 220 })) });
    const { data } = await backEnd.ask(`${PROPERTY_DETAIL_URL}/${EXAMPLES.media}`);
    await start(page, 'en');
    await goTo(page, routes.PROPERTY_BIG_GALLERY_ROUTE, { data, selectedIndex: 3 });
    const close = page.getByRole('button', { name: 'Close' });
    const picture = page.getByTestId('child-2').getByTestId('fullPicture');
    const scale = () => picture.evaluate(frame => frame.getBoundingClientRect().width / innerWidth);
    await expect(picture).toBeInViewport({ ratio: 0.99 });
    await settled(page);

    await touch('touchStart', 140, 240);
    for (let apart = 4; apart <= 40; apart += 4) await touch('touchMove', 140 - apart, 240 + apart);
    await touch('touchEnd');
    await expect(close).toBeHidden();
    expect(await scale()).toBeGreaterThan(1.1);
    expect(await scale()).toBeLessThan(2);
    // The library ignores taps until the pinch has settled.
    await expect(async () => {
      await page.mouse.dblclick(190, 350, { delay: 30 });
      await expect.poll(scale, { timeout: 1000 }).toBeCloseTo(1);
    }).toPass();
    await expect(close).toBeVisible();

    await page.setViewportSize({ width: 400, height: 340 });
    await expect.poll(async () => (await picture.boundingBox())?.height).toBe(340);
    await touch('touchStart', 190);
    await expect(close).toBeHidden();
    await touch('touchEnd');
    await expect(close).toBeVisible();
  });
});

test('a player or tour runs only on its tab, and a missing brochure is no success', async ({
  page,
  backEnd,
}) => {
  await backEnd.fault('brochure-1.pdf', { status: 404 });
  await openExample(page, 'en');
  await page.getByRole('button', { name: 'Video' }).first().click();
  const frame = gallery(page).locator('iframe');
  await expect(frame.contentFrame().getByRole('button', { name: 'Pause', pressed: false })).toBeVisible();
  await page.getByRole('tab', { name: '360° view' }).click();
  await expect(frame).toHaveAttribute('src', /\/tour\//);

  await page.getByRole('tab', { name: 'Brochure1' }).click();
  await expect(frame).toHaveCount(0);
  await expect(gallery(page).getByRole('alert').getByRole('button')).toBeVisible(FIRST_DOCUMENT);
  await page.getByRole('button', { name: 'Download' }).click();
  await expect(page.getByText('The file couldn’t be downloaded')).toBeVisible();
  await backEnd.mend();
  await gallery(page).getByRole('alert').getByRole('button').click();
  await expect(counter(page)).toHaveText('1 / 3', FIRST_DOCUMENT);
});

test("a home that a link opens over another's gallery has its own, and Back leads to the first", async ({
  page,
  backEnd,
}) => {
  const [first, second] = [EXAMPLES.media, EXAMPLES.deal].map(id => world.find(id) as Listing);
  const expectGalleryOf = async ({ id, advertiser }: Listing) => {
    const shown = gallery(page).last();
    await expect(shown.locator('img[src*="/properties/"]').first()).toHaveAttribute('src', RegExp(`/${id}/`));
    await shown.getByRole('button', { name: 'Call' }).click();
    await expect.poll(async () => (await opened(page)).at(-1)).toBe(`tel:+966${advertiser.phone}`);
  };
  await signedIn(page, backEnd);
  await openExample(page, 'en');
  await page.getByRole('button', { name: /^Open the gallery/ }).click();
  await expectGalleryOf(first!);

  await goTo(page, routes.PROPERTY_DETAIL_PAGE_ROUTE, { params: { id: second!.id } });
  await page.getByRole('button', { name: /^Open the gallery/ }).click();
  await expectGalleryOf(second!);

  await page.goBack();
  await page.goBack();
  await expect(gallery(page)).toHaveCount(1);
  await expectGalleryOf(first!);
});

test("a guest in a similar listing's gallery reaches that listing's advertiser", async ({
  page,
  backEnd,
}) => {
  const first = world.find(EXAMPLES.media) as Listing;
  await openExample(page, 'ar');
  await expect(page.getByTestId('mediaCounter')).toHaveText('5 / 1');
  const cards = page.getByTestId('similarSection').getByTestId('virediroCard');
  // The photos out of view come once somebody touches the row.
  await cards.first().hover();
  const listingOf = async (card: Locator) => {
    const photo = await card.locator('img[src*="/properties/"]').first().getAttribute('src');
    return world.find(Number(photo?.match(/properties\/(\d+)/)?.[1])) as Listing;
  };
  const listings = await Promise.all((await cards.all()).map(listingOf));
  const place = listings.findIndex(
    ({ advertiser: { whatsApp } }) => whatsApp && whatsApp !== first.advertiser.whatsApp,
  );
  const other = listings[place]!;
  await cards.nth(place).getByRole('link').last().click();
  await expect(page.getByRole('heading', { name: other.title.ar }).last()).toBeVisible();
  await page.getByRole('button', { name: 'فتح معرض الصور' }).click();
  await gallery(page).getByRole('button', { name: 'واتساب' }).click();
  await page.getByLabel('رقم الجوال').pressSequentially('500000002');
  await page.getByRole('button', { name: 'متابعة' }).last().click();
  await page.getByLabel('رمز التحقق').fill('1234');

  await expect.poll(() => opened(page)).toHaveLength(1);
  const { searchParams } = new URL(String(await opened(page)));
  expect(searchParams.get('phone')).toBe(`+966${other.advertiser.whatsApp}`);
  expect(searchParams.get('text')).toContain(other.slug);
  await expect
    .poll(() => backEnd.steer('GET', 'leads'))
    .toMatchObject([{ entityId: other.id, sourcePg: consts.PDP }]);
  await expect(gallery(page).getByRole('button', { name: 'واتساب' })).toBeVisible();
});

test('nobody is called about a home that is sold, from its photos either', async ({ page }) => {
  await start(page);
  await goTo(page, routes.PROPERTY_DETAIL_PAGE_ROUTE, { params: { id: EXAMPLES.sold } });
  await expect(page.getByText('This property has been sold')).toBeVisible();
  await page.getByRole('button', { name: 'Open the gallery' }).click();
  await expect.poll(() => shownImage(page)).toBeTruthy();
  await expect(gallery(page).getByRole('button', { name: /Call|WhatsApp/ })).toHaveCount(0);
});

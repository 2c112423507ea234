import type { Locator, Page, Route } from '@playwright/test';
import { makePlace } from '../../src/domain/places/places';
import { chooseOnly } from '../../src/domain/search/filters';
import { bedroomsData, propertyTypeData } from '../../src/domain/search/filterTables';
import {
  PROPERTIES_FILTER_URL_V6,
  PROPERTIES_NEARBY_FILTER_URL,
} from '../../src/services/endpoints/listings';
import { SEARCH_CITY_LIST_URL } from '../../src/services/endpoints/places';
import { REQUIREMENT_MANAGER_API } from '../../src/services/endpoints/requirements';
import { FEATURED_AGENT_URL } from '../../src/services/endpoints/results';
import { button, cards } from '../support/find';
import { searched } from '../support/searched';
import { type BackEnd, expect, open, signedIn, test } from '../support/test';

const SEARCH = PROPERTIES_FILTER_URL_V6;
const city = (cityId: number, name: string) => makePlace('city', { cityId, name });
/** It has three villas for sale, and thirty-nine nearby. */
const rehab = makePlace('district', { districtId: 27427, name: 'الرحاب', cityId: 274, city: 'جدة' });

const chip = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true });
const filters = (page: Page) => page.getByRole('button', { name: /^التصفية/ });
const found = (page: Page) =>
  page
    .getByTestId('results')
    .getByText(/نتيج|نتائج/)
    .first();
const retry = (page: Page) => page.getByRole('button', { name: 'إعادة المحاولة' });
const invitation = (page: Page) => page.getByRole('button', { name: 'طلب عقار' });
/** It comes after the homes, and moves those below it. */
const bankBanner = (page: Page) =>
  page.getByRole('button').filter({ has: page.locator('img[src*="finance-offer"]') });
const searches = (backEnd: BackEnd) => backEnd.requests(SEARCH);

const isHome = (name: string) => /^\d+$/.test(name);

/** Scrolls past so many homes to the end, and notes where each home and each heading stands, as often as it does. */
async function readThrough(page: Page, homes: number) {
  const places = new Map<string, number[]>();
  const lookAndGoOn = () =>
    page.getByTestId('results').evaluate(async list => {
      const look = () =>
        [...list.querySelectorAll('[data-testid=virediroCard], [role=heading], h1')].flatMap(element => {
          const { top, bottom } = element.getBoundingClientRect();
          const name = element.querySelector('img')?.src.match(/\/(\d+)\/images/)?.[1] ?? element.textContent;
          return bottom > 0 && top < innerHeight ? { name, y: list.scrollTop + top } : [];
        });
      // Rows are measured when they come into view, which moves the rest.
      let seen = look();
      for (let before = ''; before !== JSON.stringify(seen); seen = look()) {
        before = JSON.stringify(seen);
        await new Promise(done => requestAnimationFrame(() => requestIdleCallback(done)));
      }
      const isEnd = list.scrollTop + list.clientHeight > list.scrollHeight - 2;
      list.scrollBy(0, 600);
      return { seen, isEnd };
    });
  // It takes as long as the rows need, so only the test's own time ends it.
  await expect(async () => {
    const { seen, isEnd } = await lookAndGoOn();
    for (const { name, y } of seen) {
      const held = places.get(name) ?? [];
      if (!held.some(other => Math.abs(other - y) < 200)) places.set(name, [...held, y]);
    }
    expect([...places.keys()].filter(isHome).length).toBeGreaterThanOrEqual(homes);
    expect(isEnd).toBe(true);
  }).toPass({ intervals: [0] });
  return places;
}

test('three matches stand once each above those nearby, and no home comes twice', async ({
  page,
  backEnd,
}) => {
  await searched(page, { places: [rehab] });
  await open(page);
  await chip(page, 'فيلا / تاون هاوس').click();
  await expect(found(page)).toHaveText('3 نتائج');
  for (const banner of [invitation, bankBanner]) await expect(banner(page)).toBeAttached();
  const places = await readThrough(page, 42);
  const [heading = 0] = places.get('نتائج قريبة') ?? [];
  const homes = [...places].filter(([name]) => isHome(name));
  expect(homes).toHaveLength(42);
  expect(homes.filter(([, ys]) => ys.length > 1)).toEqual([]);
  const matches = homes.filter(([, [y = 0]]) => y < heading).map(([id]) => Number(id));
  const { body } = (await backEnd.requests(PROPERTIES_NEARBY_FILTER_URL)).at(-1)!;
  expect(matches).toEqual((body as { excludePropertiesId: number[] }).excludePropertiesId);
  expect(matches).toHaveLength(3);
});

test('far down only the homes near the view exist, and on the way back each stands where it stood', async ({
  page,
}) => {
  await open(page);
  const list = page.getByTestId('results');
  /** Goes to a place, and tells what shows in the middle of the screen and where that begins. */
  const visit = async (y: number) => {
    const look = () =>
      list.evaluate((box, y) => {
        box.scrollTo(0, y);
        const row = document.elementFromPoint(8, 400) as HTMLElement;
        const isThere = box.scrollTop === y && row.offsetHeight < 2 * innerHeight;
        return isThere
          ? `${Math.round(row.getBoundingClientRect().top)} ${row.textContent?.slice(0, 60)}`
          : '';
      }, y);
    let seen = '';
    await expect.poll(async () => (seen = await look()), { intervals: [20] }).not.toBe('');
    return seen;
  };
  await expect(bankBanner(page)).toBeAttached();
  const way = Array.from({ length: 30 }, (_, step) => 600 * (step + 1));
  const seen: string[] = [];
  for (const y of way) seen.push(await visit(y));
  expect(new Set(seen).size).toBe(way.length);
  expect(await cards(page).count()).toBeLessThan(14);

  await page.getByRole('tab', { name: 'المزيد' }).click();
  await expect(page.getByRole('button', { name: 'تسجيل الدخول' })).toBeVisible();
  await page.getByRole('tab', { name: 'البحث' }).click();
  await expect.poll(() => list.evaluate(box => box.scrollTop)).toBe(way.at(-1));
  await button(page, 'الخريطة').click();
  await expect(page.getByTestId('map')).toBeVisible();
  await page.goBack();
  await expect.poll(() => list.evaluate(box => box.scrollTop)).toBe(way.at(-1));
  for (const at of [29, 28, 20, 3, 0]) await expect.poll(() => visit(way[at]!)).toBe(seen[at]);
});

test('a jump to the end brings one more page, and leaves the person where that begins', async ({
  page,
  backEnd,
}) => {
  await open(page);
  await expect(cards(page).first()).toBeVisible();
  const list = page.getByTestId('results');
  const below = () => list.evaluate(box => box.scrollHeight - box.scrollTop);
  await expect.poll(below).toBeGreaterThan(5000);
  await list.evaluate(box => box.scrollTo(0, box.scrollHeight));
  await expect.poll(async () => (await searches(backEnd)).length).toBe(2);
  await expect.poll(below).toBeGreaterThan(5000);
  await page.evaluate(() => new Promise(done => requestIdleCallback(done)));
  expect(await searches(backEnd)).toHaveLength(2);
});

test('without a match each filter can be taken back, and the others stay', async ({ page, backEnd }) => {
  await searched(page, {
    selection: [
      { name: 'Bedrooms', data: chooseOnly(bedroomsData, [6]) },
      { name: 'PropertyPrice', data: [{ min: 0, max: 100_000 }] },
    ],
  });
  await open(page);
  await expect(page.getByText('لا توجد نتائج لهذا البحث')).toBeVisible();
  await expect(page.getByRole('button', { name: /^إزالة/ })).toHaveCount(2);
  await page.getByRole('button', { name: /^إزالة.*100k/ }).click();
  await expect(cards(page).first()).toBeVisible();
  await expect(filters(page)).toHaveText('1');
  const body = (await searches(backEnd)).at(-1)?.body as Record<string, unknown>;
  expect(body).toMatchObject({ bedroomsCount: [6] });
  expect(body).not.toHaveProperty('priceRange');
});

for (const { who, phone, isInvited } of [
  { who: 'a guest', isInvited: true },
  { who: 'somebody without a requirement', phone: '500000001', isInvited: true },
  { who: 'somebody for whom agents are looking', phone: '500000004', isInvited: false },
])
  test(`without a match ${who} is ${isInvited ? '' : 'not '}invited to hand in a requirement`, async ({
    page,
    backEnd,
  }) => {
    await backEnd.fault(SEARCH, { status: 200, body: { status: true, data: { properties: [], count: 0 } } });
    if (phone) await signedIn(page, backEnd, phone);
    const answers = ['slug=MM_BANNER', ...(phone ? [REQUIREMENT_MANAGER_API] : [])].map(path =>
      page.waitForResponse(response => response.url().includes(path)),
    );
    await open(page);
    await expect(page.getByText('لا توجد نتائج لهذا البحث')).toBeVisible();
    for (const answer of answers) await (await answer).finished();
    await page.evaluate(() => new Promise(done => requestIdleCallback(done)));
    if (!isInvited) return expect(invitation(page)).toBeHidden();
    await invitation(page).click();
    await expect(page).toHaveURL(/onboarding/);
  });

test('a banner of the content service stands among the homes and leads to its partner', async ({ page }) => {
  await open(page);
  await bankBanner(page).click();
  await expect(page).toHaveURL(/zavivo/);
});

test('a kind of home changes the list and the badge, also after a reload', async ({ page }) => {
  await open(page);
  await expect(cards(page).first()).toBeVisible();
  const before = (await found(page).textContent()) ?? '';
  await chip(page, 'دور').click();
  const look = async () => {
    await expect(chip(page, 'دور')).toBeChecked();
    await expect(filters(page)).toHaveText('1');
    await expect(found(page)).not.toHaveText(before);
    await expect(cards(page).first().getByText('دور للبيع')).toBeVisible();
  };
  await look();
  await page.reload();
  await look();
});

test('a list that fails can be asked for again', async ({ page, backEnd }) => {
  await backEnd.fault(SEARCH, { status: 500 });
  await open(page);
  await expect(retry(page)).toBeVisible();
  const asked = (await searches(backEnd)).length;
  await retry(page).click();
  await expect.poll(async () => (await searches(backEnd)).length).toBe(asked + 1);
  await expect(page.getByRole('alert')).toContainText('حدث خطأ');
  await backEnd.mend();
  await retry(page).click();
  await expect(cards(page).first()).toBeVisible();
});

test('a second page that fails leaves the first, and scrolling asks again', async ({ page, backEnd }) => {
  await backEnd.fault(SEARCH, { sent: '"page":1', status: 500 });
  await open(page);
  await expect(cards(page).first()).toBeVisible();
  await page.getByTestId('results').hover();
  /** Scrolls until something shows. */
  const scrollTo = (what: Locator, by: number) =>
    expect(async () => {
      await page.mouse.wheel(0, by);
      await expect(what).toBeInViewport({ timeout: 200 });
    }).toPass();
  await scrollTo(retry(page), 2000);
  await expect(cards(page).first()).toBeVisible();
  await backEnd.mend();
  await scrollTo(found(page), -2000);
  await page.mouse.wheel(0, 20_000);
  await expect
    .poll(async () =>
      (await searches(backEnd)).map(({ body, status }) => [(body as { page: number }).page, status]),
    )
    .toEqual([
      [0, 200],
      [1, 500],
      [1, 200],
    ]);
  await expect(retry(page)).toBeHidden();
});

test('a search that overtakes the next page and fails can be tried again', async ({ page, backEnd }) => {
  await backEnd.fault(SEARCH, { sent: '"page":1', delayMs: 30_000 });
  await open(page);
  await expect(cards(page).first()).toBeVisible();
  await page.getByTestId('results').hover();
  const next = page.waitForRequest(request => request.postData()?.includes('"page":1') ?? false);
  await page.mouse.wheel(0, 5000);
  await next;
  await page.mouse.wheel(0, -5000);
  await backEnd.fault(SEARCH, { sent: '"page":0', status: 500 });
  // The card between the homes has the same one, and may still be there.
  await chip(page, 'فيلا / تاون هاوس').first().click();
  await expect(retry(page)).toBeVisible();
  await backEnd.mend();
  await retry(page).click();
  await expect(cards(page).first()).toBeVisible();
});

test('without a connection it says so and ends, and comes back with it', async ({ page, context }) => {
  await open(page);
  await expect(cards(page).first()).toBeVisible();
  await context.setOffline(true);
  await chip(page, 'فيلا / تاون هاوس').click();
  await expect(page.getByText('لا يوجد اتصال بالإنترنت')).toBeVisible();
  await expect(retry(page)).toBeVisible();
  await expect(page.getByTestId('results').getByRole('progressbar')).toHaveCount(0);
  await context.setOffline(false);
  await expect(cards(page).first()).toBeVisible();
  await expect(page.getByText('لا يوجد اتصال بالإنترنت')).toBeHidden();
});

for (const [place, name] of [
  [rehab, 'Al Rehab'],
  [city(274, 'جدة'), 'Jeddah'],
] as const)
  test(`${name}, which was chosen in the other language, is named in that of the app`, async ({ page }) => {
    await searched(page, { places: [place] });
    await open(page, '/', { language: 'en' });
    await expect(page.getByRole('heading', { name: `Homes for sale in ${name}` })).toBeVisible();
  });

test('a slow answer for one city never replaces a newer search', async ({ page }) => {
  await searched(page, { places: [city(274, 'جدة')] });
  const slow = new Promise<Route>(hold => page.route(`**${SEARCH}`, hold, { times: 1 }));
  await open(page);
  const route = await slow;
  expect(route.request().postDataJSON()).toMatchObject({ cityId: 274 });
  await page.getByRole('button', { name: 'مسح الكل' }).click();
  const title = page.getByRole('heading', { name: 'عقارات للبيع في السعودية' });
  await expect(title).toBeVisible();
  const all = await found(page).textContent();
  await route.continue();
  await (await route.request().response())?.finished();
  await page.evaluate(() => new Promise(done => requestIdleCallback(done)));
  await expect(title).toBeVisible();
  await expect(found(page)).toHaveText(all ?? '');
});

test.describe('on a narrow phone', () => {
  test.use({ viewport: { width: 320, height: 640 } });

  for (const [language, farm] of [
    ['ar', 'مزرعة'],
    ['en', 'Farm'],
  ] as const)
    test(`a chosen type far down the row shows in the header and in the filters (${language})`, async ({
      page,
    }) => {
      await searched(page, {
        selection: [{ name: 'propertyType', data: chooseOnly(propertyTypeData, ['farm-house']) }],
      });
      await open(page, '/', { language });
      await expect(chip(page, farm)).toBeInViewport({ ratio: 1 });
      await page.getByRole('button', { name: /^(التصفية|Filter)/ }).click();
      await expect(page.getByRole('dialog').getByRole('checkbox', { name: farm })).toBeInViewport({
        ratio: 1,
      });
    });

  test('a long title shows in full', async ({ page }) => {
    await searched(page, { category: 'commercial' });
    await open(page, '/', { language: 'en' });
    await expect(page.getByRole('heading', { name: /^Commercial.*Saudi Arabia$/ })).toBeInViewport({
      ratio: 1,
    });
  });

  test('without a match the filters to take back stand clear of the invitation', async ({ page }) => {
    await searched(page, { selection: [{ name: 'PropertyPrice', data: [{ min: 0, max: 1 }] }] });
    await open(page);
    const pills = page.getByRole('button', { name: /^إزالة/ }).locator('..');
    const gap = async () => {
      const [below, pill] = [await invitation(page).boundingBox(), await pills.boundingBox()];
      return below!.y - pill!.y - pill!.height;
    };
    await expect.poll(gap).toBeGreaterThanOrEqual(16);
  });
});

test('when the homes nearby fail, the matches stay and only those nearby are asked for again', async ({
  page,
  backEnd,
}) => {
  await backEnd.fault(PROPERTIES_NEARBY_FILTER_URL, { status: 500 });
  await searched(page, {
    places: [rehab],
    selection: [{ name: 'propertyType', data: chooseOnly(propertyTypeData, ['villa-townhouse']) }],
  });
  await open(page);
  await retry(page).click();
  await expect(retry(page)).toBeVisible();
  await backEnd.mend();
  await retry(page).click();
  await expect(page.getByRole('heading', { name: 'نتائج قريبة' })).toBeAttached();
  expect(await searches(backEnd)).toHaveLength(1);
  const failed = (await backEnd.requests(PROPERTIES_NEARBY_FILTER_URL)).filter(
    ({ status }) => status === 500,
  );
  expect(failed.length).toBeLessThan(5);
});

test('without a match, the homes nearby that failed can be asked for again', async ({ page, backEnd }) => {
  await backEnd.fault(SEARCH, { status: 200, body: { status: true, data: { count: 0, properties: [] } } });
  await backEnd.fault(PROPERTIES_NEARBY_FILTER_URL, { status: 500, times: 1 });
  await searched(page, { places: [rehab] });
  await open(page);
  await retry(page).click();
  await expect(cards(page).first()).toBeAttached();
  expect(await searches(backEnd)).toHaveLength(1);
});

test('banners, cities and agents that could not be fetched come with the connection', async ({
  page,
  context,
  backEnd,
}) => {
  const paths = ['slug=', SEARCH_CITY_LIST_URL, FEATURED_AGENT_URL];
  const counts = (status: number) =>
    Promise.all(
      paths.map(async path => (await backEnd.requests(path)).filter(sent => sent.status === status).length),
    );
  for (const path of paths) await backEnd.fault(path, { status: 503 });
  await searched(page, { places: [rehab] });
  await open(page);
  await expect.poll(() => counts(503)).not.toContain(0);
  const reconnect = async () => {
    await context.setOffline(true);
    await expect(page.getByText('لا يوجد اتصال بالإنترنت')).toBeVisible();
    await backEnd.mend();
    await context.setOffline(false);
    await expect(page.getByText('لا يوجد اتصال بالإنترنت')).toBeHidden();
  };
  await reconnect();
  await expect(bankBanner(page)).toBeAttached();
  await expect.poll(async () => (await counts(200)).slice(1)).toEqual([1, 1]);
  // What has come is not fetched a second time.
  await reconnect();
  expect((await counts(200)).slice(1)).toEqual([1, 1]);
});

import type { Page } from '@playwright/test';
import { SEARCH_AUTO_SUGGEST, SEARCH_CITY_LIST_URL } from '../../src/services/endpoints/places';
import { lastSearch } from '../support/searched';
import { type BackEnd, expect, open, test } from '../support/test';

/** The page of places, which a reload leaves as the results open it. */
const PLACES = '/search-revamp-route';

const WORDS = {
  en: {
    riyadh: 'Riyadh',
    jeddah: 'Jeddah',
    show: 'Show homes',
    search: 'Search',
    more: 'and 1 more',
    recent: 'Recent searches',
    direction: 'ltr',
  },
  ar: {
    riyadh: 'الرياض',
    jeddah: 'جدة',
    show: 'عرض العقارات',
    search: 'البحث',
    more: 'وحي آخر',
    recent: 'آخر عمليات البحث',
    direction: 'rtl',
  },
} as const;

const row = (page: Page, name: string) => page.getByRole('button', { name, exact: false }).first();
/** The search box of the results says where they look. */
const box = (page: Page, place: string) => page.getByRole('button', { name: new RegExp(`: ${place}$`) });

/** The texts that places were searched by. */
async function typedTexts(backEnd: BackEnd) {
  const asked = await backEnd.requests(SEARCH_CITY_LIST_URL);
  return asked.map(({ body }) => (body as { searchText?: string }).searchText).filter(Boolean);
}

type District = { title: string; srpTitle: string; districtId: number };

for (const language of ['en', 'ar'] as const) {
  const words = WORDS[language];

  test(`${language}: a city, then two of its districts: only their homes, also after a reload`, async ({
    page,
    backEnd,
  }) => {
    await open(page, PLACES, { language });
    await expect(page.locator('html')).toHaveAttribute('dir', words.direction);
    const popular = page.waitForResponse(response => response.url().includes(SEARCH_AUTO_SUGGEST));
    await row(page, words.riyadh).click();
    const districts: District[] = (await (await popular).json()).data.allCities;
    const [first, second] = [districts.at(-1)!, districts[0]!];
    await row(page, first.title).click();
    await expect(page.getByText(first.title, { exact: true })).toBeInViewport();

    // The other one is typed: the letters together ask once.
    await page.getByRole('searchbox').pressSequentially(second.srpTitle, { delay: 40 });
    await expect.poll(() => typedTexts(backEnd)).toEqual([second.srpTitle]);
    await row(page, second.title).click();

    await page.getByRole('button', { name: words.show }).click();
    const look = async () => {
      await expect(box(page, `${first.srpTitle} ${words.more}`)).toBeVisible();
      const places = page.getByText(new RegExp(`[,،] ${words.riyadh}$`));
      await expect(places.first()).toBeVisible();
      for (const text of await places.allTextContents())
        expect(text).toMatch(new RegExp(`${first.srpTitle}|${second.srpTitle}`));
      expect(await lastSearch(backEnd)).toMatchObject({ districtId: [first.districtId, second.districtId] });
    };
    await look();
    await page.reload();
    await look();
  });
}

/** Chooses one city and shows its homes. */
async function searchIn(page: Page, language: 'en' | 'ar', city: string) {
  await open(page, PLACES, { language });
  await row(page, city).click();
  await page.getByRole('button', { name: WORDS[language].show }).click();
  await expect(box(page, city)).toBeVisible();
}

test('a recent search brings back its places and types; the other language has its own', async ({
  page,
  backEnd,
}) => {
  await searchIn(page, 'en', 'Riyadh');
  await page.getByRole('checkbox', { name: 'Villa' }).click();
  await expect.poll(() => lastSearch(backEnd)).toMatchObject({ propertyTypeData: ['villa-townhouse'] });
  const { cityId } = (await lastSearch(backEnd)) as { cityId: number };
  await page.getByRole('checkbox', { name: 'Villa' }).click();
  await searchIn(page, 'en', 'Jeddah');

  await page.goto(PLACES);
  await expect(page.getByRole('heading', { name: 'Recent searches' })).toBeVisible();
  await page.getByRole('button', { name: 'Riyadh Villa' }).click();
  await expect(box(page, 'Riyadh')).toBeVisible();
  await expect(page.getByRole('checkbox', { name: 'Villa' })).toBeChecked();
  await expect
    .poll(() => lastSearch(backEnd))
    .toMatchObject({ cityId, propertyTypeData: ['villa-townhouse'] });

  await page.evaluate(() => {
    localStorage.setItem('LANGUAGE_CODE_ASYNC_KEY', 'ar');
    localStorage.setItem('direction', 'rtl');
  });
  await page.goto(PLACES);
  await expect(row(page, 'جدة')).toBeVisible();
  await expect(page.getByRole('heading', { name: WORDS.ar.recent })).toBeHidden();
  await searchIn(page, 'ar', 'جدة');
  await page.goto(PLACES);
  await expect(page.getByRole('heading', { name: WORDS.ar.recent })).toBeVisible();
});

test('the place of the phone: its district, or what the server says of a place far away', async ({
  page,
  context,
  backEnd,
}) => {
  const { data } = await backEnd.ask(SEARCH_AUTO_SUGGEST, { cityId: 273, propertyFor: 'sale' });
  const [{ center, districtId }] = data.allCities;
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({ latitude: 0, longitude: 0 });
  await open(page, PLACES, { language: 'en' });
  const locate = page.getByRole('button', { name: 'Use my location' });
  await locate.click();
  const refusal = page.getByText('We have no homes around you yet.');
  await expect(refusal).toBeVisible();

  await context.setGeolocation({ latitude: center.lat, longitude: center.lon });
  await locate.click();
  await expect(refusal).toBeHidden({ timeout: 2000 });
  await expect(page.getByRole('button', { name: /^Search: .+, Riyadh$/ })).toBeVisible();
  await expect.poll(() => lastSearch(backEnd)).toMatchObject({ districtId: [districtId] });
});

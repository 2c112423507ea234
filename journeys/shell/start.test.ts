import { RESOLVE_DEEPLINK_URL } from '../../src/services/endpoints/shell';
import { expect, open, signedIn, test, visited } from '../support/test';

const faceOf = (element: Element) => getComputedStyle(element).fontFamily;
// The auctions' tab also tells when some are live.
const tabs = [/^البحث$/, /^المزادات/, /^المشاريع$/, /^المزيد$/];

test('opens in Arabic from the right, and in the language that was chosen after one restart', async ({
  page,
}) => {
  await visited(page);
  await page.goto('/');
  const more = page.getByRole('tab', { name: 'المزيد' });
  await expect(page.getByRole('tab')).toHaveText(tabs);
  await expect(page.locator('html')).toHaveAttribute('dir', 'rtl');
  expect((await page.getByRole('tab').first().boundingBox())!.x).toBeGreaterThan(
    (await more.boundingBox())!.x,
  );
  expect(await more.getByText('المزيد').evaluate(faceOf)).toContain('NotoKufiArabic');

  let starts = 0;
  page.on('load', () => starts++);
  await more.click();
  await page.getByRole('button', { name: 'English' }).click();
  const first = page.getByRole('tab', { name: 'Search' });
  await expect(first).toBeVisible();
  await expect(page.locator('html')).toHaveAttribute('dir', 'ltr');
  expect((await first.boundingBox())!.x).toBeLessThan(100);
  expect(await first.getByText('Search').evaluate(faceOf)).toContain('Jost');
  expect(starts).toBe(1);
  await page.reload();
  await expect(first).toBeVisible();
});

test('shows the texts of the content service, and keeps them while it fails', async ({ page, backEnd }) => {
  const texts = { navigation: { more: 'Everything else' } };
  await backEnd.steer('POST', 'content', { slug: 'common', locale: 'en', texts });
  await open(page, '/', { language: 'en' });
  // The first start fetches them, the next one shows them everywhere.
  const stored = () => page.evaluate(() => localStorage.getItem('SERVER_TRANSLATIONS'));
  await expect.poll(stored).toContain('Everything else');
  await page.reload();
  const more = page.getByRole('tab', { name: 'Everything else' });
  await expect(more).toBeVisible();

  await backEnd.fault('/content/', { status: 500 });
  await page.reload();
  await expect(more).toBeVisible();
});

test('starts without a connection and says so until it is back', async ({ page, backEnd }) => {
  await backEnd.fault('/', { drop: true });
  await page.addInitScript(() => {
    let isOnline = false;
    Object.defineProperty(navigator, 'onLine', { get: () => isOnline });
    addEventListener('online', () => {
      isOnline = true;
    });
  });
  await open(page);
  const notice = page.getByText('لا يوجد اتصال بالإنترنت');
  await expect(notice).toBeVisible();
  await expect(page.getByRole('tab')).toHaveText(tabs);
  await page.getByRole('tab', { name: 'المزادات' }).click();
  await expect(notice).toBeVisible();

  await page.evaluate(() => dispatchEvent(new Event('online')));
  await expect(notice).toBeHidden();
});

test('gives way to the maintenance screen while it lasts', async ({ page, backEnd }) => {
  await backEnd.fault('app-config', { status: 699, body: { message: 'later' } });
  await open(page);
  const retry = page.getByRole('button', { name: 'إعادة المحاولة' });
  const restarted = page.waitForEvent('load');
  await retry.click();
  await restarted;
  await expect(retry).toBeVisible();

  // A proxy's page with the same status is no maintenance.
  await backEnd.mend();
  await backEnd.fault('app-config', { status: 699, html: '<h1>Bad gateway</h1>' });
  await retry.click();
  await expect(page.getByRole('tab')).toHaveText(tabs);
  expect(await backEnd.requests(RESOLVE_DEEPLINK_URL)).toEqual([]);
});

test('keeps an expired session through a slow renewal, and ends a refused one once', async ({
  page,
  backEnd,
}) => {
  const lines: string[] = [];
  page.on('console', message => lines.push(message.text()));
  const { token, refreshToken, fullName } = await signedIn(page, backEnd);
  await backEnd.steer('POST', 'expire');
  await backEnd.fault('access-token', { delayMs: 1000 });
  await open(page);
  const person = () => page.evaluate(() => JSON.parse(localStorage.getItem('LOGIN_OBJECT') ?? 'null'));
  const isRenewed = async () => ![undefined, token].includes((await person())?.token);
  await expect.poll(isRenewed).toBe(true);
  expect((await person()).fullName).toBe(fullName);

  await page.goto('/sandbox/log');
  await backEnd.steer('POST', 'expire');
  await backEnd.fault('access-token', { body: { status: false } });
  await open(page);
  await expect.poll(person).toBeNull();
  await expect.poll(async () => (await backEnd.requests('/logout/')).length).toBe(1);
  expect(lines.join()).not.toMatch(new RegExp(`${token}|${refreshToken}`));
});

test('keeps the search until another version or another language starts it anew', async ({ page }) => {
  await open(page);
  const villa = page.getByRole('checkbox', { name: /^(فيلا|Villa) / }).first();
  await villa.click();
  await page.reload();
  await expect(villa).toBeChecked();

  await page.evaluate(() => {
    const root = JSON.parse(localStorage.getItem('root')!);
    const user = { ...JSON.parse(root.userInfoReducer), localAppVersion: '0.1.0' };
    localStorage.setItem('root', JSON.stringify({ ...root, userInfoReducer: JSON.stringify(user) }));
    // The running app has no say any more.
    Storage.prototype.setItem = () => {};
    location.reload();
  });
  await expect(villa).not.toBeChecked();
  await villa.click();
  await page.reload();
  await expect(villa).toBeChecked();

  await page.getByRole('tab', { name: 'المزيد' }).click();
  await page.getByRole('button', { name: 'English' }).click();
  await page.getByRole('tab', { name: 'Search' }).click();
  await expect(villa).not.toBeChecked();
});

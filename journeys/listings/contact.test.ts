import type { Locator } from '@playwright/test';
import { listingView } from '../../src/domain/listing/listing';
import type { ListingRecord } from '../../src/domain/listing/listingRecord';
import { PROPERTIES_FILTER_URL_V6 } from '../../src/services/endpoints/listings';
import { consts } from '../../src/services/names/consts';
import { opened } from '../support/door';
import { cards } from '../support/find';
import { type BackEnd, expect, open, test } from '../support/test';

const SEARCH = PROPERTIES_FILTER_URL_V6;
const foot = (card: Locator) => card.getByTestId('virediroCTA');

/** The first listings of a search, in the market's own order. */
async function found(backEnd: BackEnd, wish: object): Promise<ListingRecord[]> {
  const answer = await backEnd.ask(SEARCH, { pageSize: 400, properties: true, ...wish });
  return answer.data.properties;
}
/** Whether a home can be written to and called. */
const hasNumbers =
  (whatsApp: boolean, phone: boolean, isGone = false) =>
  (home: ListingRecord) => {
    const { contact, sold } = listingView(home);
    return Boolean(contact.whatsApp) === whatsApp && Boolean(contact.phone) === phone && sold === isGone;
  };
const isLicensed = (home: ListingRecord) => Boolean(listingView(home).contact.zoziAdvLicNo);
/** The results are these. */
const showOnly = (backEnd: BackEnd, properties: (ListingRecord | undefined)[]) =>
  backEnd.fault(SEARCH, { body: { status: true, data: { properties, count: properties.length } } });

const WORDS = {
  en: {
    whatsApp: 'WhatsApp',
    call: 'Call',
    interest: 'Show interest',
    sold: 'This property has been sold',
    wait: 'Waiting for the advertising licence',
  },
  ar: {
    whatsApp: 'واتساب',
    call: 'اتصال',
    interest: 'تسجيل الاهتمام',
    sold: 'تم بيع هذا العقار',
    wait: 'بانتظار ترخيص الإعلان',
  },
} as const;

for (const language of ['ar', 'en'] as const)
  test(`${language}: each home says how its advertiser is reached`, async ({ page, backEnd }) => {
    const { whatsApp, call, interest, sold, wait } = WORDS[language];
    const sale = await found(backEnd, { propertyFor: consts.PROPERTY_BUY });
    const rent = await found(backEnd, { propertyFor: consts.PROPERTY_RENT });
    const projects = await found(backEnd, { properties: false, project: true });
    await showOnly(backEnd, [
      sale.find(hasNumbers(true, true, true)),
      sale.find(hasNumbers(true, true)),
      projects.find(hasNumbers(true, true)),
      sale.find(hasNumbers(true, false)),
      ...[sale, rent].flatMap(homes => {
        const called = homes.filter(hasNumbers(false, true));
        return [called.find(isLicensed), called.find(home => !isLicensed(home))];
      }),
    ]);
    await page.setViewportSize({ width: 390, height: 3000 });
    await open(page, '/', { language });
    const expected = [sold, whatsApp + call, whatsApp + call, whatsApp, call, interest, call, wait];
    await expect(foot(page.locator('body'))).toHaveText(expected);
    // The first button stands where the line begins.
    const order = async () => {
      const [first, second] = await Promise.all(
        [whatsApp, call].map(name => cards(page).nth(1).getByRole('button', { name }).boundingBox()),
      );
      return Math.sign((second?.x ?? 0) - (first?.x ?? 0));
    };
    await expect.poll(order).toBe(language === 'en' ? 1 : -1);
  });

for (const { way, name } of [
  { way: consts.WHATSAPP, name: 'واتساب' },
  { way: consts.CALL, name: 'اتصال' },
])
  test(`a guest who wants to reach an advertiser (${way}) signs in, comes back, and leaves one lead`, async ({
    page,
    backEnd,
  }) => {
    const sale = await found(backEnd, { propertyFor: consts.PROPERTY_BUY });
    const homes = sale.filter(hasNumbers(true, true)).slice(0, 6);
    await showOnly(backEnd, homes);
    await open(page);
    const card = cards(page).nth(1);
    await card.getByRole('button', { name }).click();
    await page.getByLabel('رقم الجوال').pressSequentially('500000002');
    await page.getByRole('button', { name: 'متابعة' }).last().click();
    expect(await backEnd.steer('GET', 'leads')).toEqual([]);
    await page.getByLabel('رمز التحقق').fill('1234');

    await expect(card.getByRole('button', { name })).toBeVisible();
    await expect.poll(() => opened(page)).toHaveLength(1);
    const [address = ''] = await opened(page);
    const { id, contact, info } = listingView(homes[1] as ListingRecord);
    if (way === consts.CALL) expect(address).toBe(`tel:+966${contact.phone}`);
    else {
      const { searchParams } = new URL(address);
      expect(searchParams.get('phone')).toBe(`+966${contact.whatsApp}`);
      expect(searchParams.get('text')).toContain(`/ar/property/sale/${info.slug} `);
    }
    await expect.poll(() => backEnd.steer('GET', 'leads')).toMatchObject([{ entityId: id, ctaType: way }]);
  });

const nameIn = (address = '') => address.match(/images\/([^/]+)/)?.[1];
/** The picture that fills a card's frame once it has come, and has come to rest. */
const shown = (card: Locator) =>
  card.evaluate(frame => {
    const { left, right } = frame.getBoundingClientRect();
    const isSeen = (picture: HTMLImageElement) => {
      const { x, width } = picture.getBoundingClientRect();
      return picture.naturalWidth > 0 && width > 0 && x >= left && x + width <= right;
    };
    return [...frame.querySelectorAll('img')].find(isSeen)?.src ?? '';
  });

test('a missing picture comes from its second address, and a drawing stands for one that is nowhere', async ({
  page,
  backEnd,
}) => {
  const sale = await found(backEnd, { propertyFor: consts.PROPERTY_BUY });
  const homes = sale.filter(({ propertyFiles }) => propertyFiles?.images?.length);
  const [away, other] = [
    homes.find(({ id }) => Number(id) % 10 === 0),
    homes.find(({ id }) => Number(id) % 10),
  ];
  await showOnly(backEnd, [away, other, ...homes.slice(5, 10)]);
  await backEnd.fault(`/properties/${other?.id}/images`, { status: 404 });
  await open(page);
  await expect.poll(() => shown(cards(page).first())).toContain(`/files/properties/${away?.id}/images`);
  await expect.poll(() => shown(cards(page).nth(1))).toMatch(/noPhoto/);
});

for (const language of ['ar', 'en'] as const)
  test(`${language}: five pictures are swiped in their order`, async ({ page, backEnd }) => {
    const sale = await found(backEnd, { propertyFor: consts.PROPERTY_BUY });
    const home = sale.find(({ propertyFiles }) => new Set(propertyFiles?.images).size >= 5);
    const names = listingView(home as ListingRecord).photos.slice(0, 5);
    await showOnly(backEnd, [home, ...sale.slice(0, 6)]);
    await open(page, '/', { language });
    const card = cards(page).first();
    const finger = await page.context().newCDPSession(page);
    const touch = (
      type: 'touchStart' | 'touchMove' | 'touchEnd',
      ...touchPoints: { x: number; y: number }[]
    ) => finger.send('Input.dispatchTouchEvent', { type, touchPoints });
    /** On to the next picture or back: in Arabic the next one comes from the left. */
    const swipe = async (way: 1 | -1) => {
      const y = ((await card.boundingBox())?.y ?? 0) + 90;
      const step = (language === 'ar' ? 40 : -40) * way;
      await touch('touchStart', { x: 195, y });
      for (let moved = 1; moved <= 6; moved++) await touch('touchMove', { x: 195 + moved * step, y });
      // The finger rests before it lifts: on a busy machine a browser lets momentum carry it one picture too far.
      await page.waitForTimeout(200);
      await touch('touchEnd');
    };
    // Before the first one there is nothing, not even the page before.
    await swipe(-1);
    for (const [at, name] of names.entries()) {
      if (at) await swipe(1);
      await expect.poll(async () => nameIn(await shown(card))).toBe(name);
    }
    await swipe(-1);
    await expect.poll(async () => nameIn(await shown(card))).toBe(names[3]);
  });

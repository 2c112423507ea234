/*
 * Drives the results map in a browser and compares what it shows with what the back end was asked
 * and answered. A journey usually sets up a search, opens the page, changes to the map and reads
 * the body of the latest request for pins. Where exact pins matter, a prepared answer is set
 * through backEnd.fault before the map opens; elsewhere the same request is put to the back end
 * again and the two results are compared. Gestures first wait for the map to be at rest, so that a
 * request can be tied to the gesture that caused it.
 */
import type { Page } from '@playwright/test';
import { EXAMPLES } from '../../sandbox/world/examples';
import type { ListingRecord } from '../../src/domain/listing/listingRecord';
import { makePlace } from '../../src/domain/places/places';
import { URL_WHATSAPP_CONNECT } from '../../src/services/endpoints/leads';
import { PROPERTIES_FILTER_URL_V6, SINGLE_PROPERTY_URL } from '../../src/services/endpoints/listings';
import { MAPBOX_PROPERTIES_FILTER_URL as PINS } from '../../src/services/endpoints/maps';
import { consts } from '../../src/services/names/consts';
import { opened } from '../support/door';
import { button } from '../support/find';
import { atRest } from '../support/map';
import { searched } from '../support/searched';
import { type BackEnd, expect, open, settled, signedIn, test } from '../support/test';

// Triples the time limit of the tests in this file, where a single wait may already take 20
// seconds.
test.slow();

const jeddah = makePlace('city', { cityId: 274, name: 'جدة' });
const pins = (page: Page) => page.getByTestId('priceMarker');
const card = (page: Page) => page.getByTestId('lyingCard');
const message = (page: Page) => page.getByText(/^النتائج المعروضة/);

type Corner = { lat: string; lon: string };
/**
 * The corners are typed as strings, so they go through Number before any arithmetic. The box is
 * null while the search goes by city or district, and filled once the visible area decides.
 */
type PinsBody = { geo_bounding_box: { top_left: Corner; bottom_right: Corner } | null };
/**
 * Relies on requests being listed oldest first. Before the first request this is undefined despite
 * the cast, so callers wait for a pin or a response, or poll.
 */
const lastAsked = async (backEnd: BackEnd) => (await backEnd.requests(PINS)).at(-1)?.body as PinsBody;

async function openMap(page: Page, places: object[]) {
  // The search is set before the page opens, so that the first request for pins already carries
  // these places.
  await searched(page, { places });
  await open(page);
  await button(page, 'الخريطة').click();
  await expect(page.getByTestId('map')).toBeVisible({ timeout: 20_000 });
}

/** Drags the map and returns the request for pins that follows. */
async function pan(page: Page) {
  // A map still moving could send a request of its own, which would then be taken for the answer
  // to this drag.
  await atRest(page);
  // Listening starts before the mouse moves, because a quick response could otherwise pass
  // unnoticed. It is awaited only after the button is released.
  const response = page.waitForResponse(`**${PINS}`);
  await page.mouse.move(380, 230);
  await page.mouse.down();
  // Moves 50 pixels left and 30 down, in steps, so the map sees a drag and not one jump. Content
  // pulled to the left means that the view shifts east.
  await page.mouse.move(330, 260, { steps: 5 });
  await page.mouse.up();
  return (await response).request().postDataJSON() as PinsBody;
}

/** The pins are those that the back end has for the last request. */
async function expectPinsOfLastRequest(page: Page, backEnd: BackEnd) {
  // Puts the page's own last request to the back end again, so that both sides answer the same
  // question. The exact pin count below holds only if each listing in the answer can be drawn, so
  // don't use this with malformed listings.
  const { data } = await backEnd.ask(PINS, await lastAsked(backEnd));
  // The total has thousands separators, so 1234 is expected as "1,234".
  const count = data.count.toLocaleString('en');
  await expect(message(page)).toHaveText(`النتائج المعروضة: ${data.properties.length} من ${count}`);
  await expect(pins(page)).toHaveCount(data.properties.length);
  return data.properties as ListingRecord[];
}

test('the map follows the search: its city, its purpose, and a pan', async ({ page, backEnd }) => {
  await openMap(page, [jeddah]);
  await expect(pins(page).first()).toBeVisible();
  expect(await lastAsked(backEnd)).toMatchObject({
    cityId: 274,
    geo_bounding_box: null,
    propertyFor: 'sale',
  });
  await expectPinsOfLastRequest(page, backEnd);

  const moved = await pan(page);
  // After a pan the box takes the place of the city: the id that was 274 is now null.
  expect(moved).toMatchObject({ cityId: null, districtId: [] });
  const inBox = await expectPinsOfLastRequest(page, backEnd);
  const east = Number(moved.geo_bounding_box?.bottom_right.lon);
  // A missing longitude becomes NaN, for which <= is false, so the negation reports that listing
  // as outside. Written as a plain > it would slip through.
  expect(inBox.filter(({ location }) => !(Number(location?.lon) <= east))).toEqual([]);
  // Zooming must not bring the city back, whether by wheel or by double click. Each round ends at
  // rest, so the second wait cannot catch a late request from the first.
  for (const zoom of [() => page.mouse.wheel(0, 200), () => page.mouse.dblclick(330, 260)]) {
    const response = page.waitForResponse(`**${PINS}`);
    await zoom();
    expect((await response).request().postDataJSON()).toMatchObject({ cityId: null, districtId: [] });
    await atRest(page);
  }

  await page.getByRole('button', { name: /^التصفية/ }).click();
  const filters = page.getByRole('dialog');
  await filters.getByRole('radio', { name: 'إيجار' }).click();
  await filters.getByRole('button', { name: /^(عرض|تطبيق)/ }).click();
  // Until the new request goes out, the last one still says 'sale', hence the poll. Comparing pins
  // before this point would test the old search.
  await expect.poll(() => lastAsked(backEnd)).toMatchObject({ propertyFor: 'rent' });
  await expectPinsOfLastRequest(page, backEnd);
  await expect(pins(page).last()).toHaveAccessibleName(/\/ /);
  await expect(page.getByTestId('zozoBannerMap')).toBeVisible();

  await button(page, 'القائمة').click();
  await expect(page.getByRole('heading', { name: /للإيجار/ })).toBeVisible();
  await button(page, 'الخريطة').click();
  await atRest(page);
  // A key press goes to the focused pin itself, so a neighbour lying over it cannot receive it, as
  // could happen with a click.
  await pins(page).last().press('Enter');
  await expect(card(page)).toBeVisible();
  // Back closes what was opened last.
  await page.goBack();
  await expect(card(page)).toHaveCount(0);
  await expect(page.getByTestId('map')).toBeVisible();
  // The second step back leaves the map for the list, which still shows rentals.
  await page.goBack();
  await expect(page.getByRole('heading', { name: /للإيجار/ })).toBeVisible();
});

test('a finger that taps twice zooms, and once chooses the district below it', async ({ page, backEnd }) => {
  // With no pins in the answer, the taps below land on the map itself and not on a marker.
  await backEnd.fault(PINS, { body: { status: true, data: { properties: [], count: 0 } } });
  await openMap(page, [makePlace('district', { districtId: 27409, cityId: 274, name: 'حي' })]);
  // Builds the touches by hand inside the page, including the mouse events that a browser derives
  // from a tap.
  const tap = (times: number) =>
    page.locator('canvas').evaluate(async (canvas, times) => {
      const place = { clientX: 195, clientY: 215 };
      const touches = [new Touch({ identifier: 1, target: canvas, ...place })];
      const send = (event: Event) => canvas.dispatchEvent(event);
      const how = { bubbles: true, cancelable: true };
      for (let number = 1; number <= times; number++) {
        send(
          new TouchEvent('touchstart', { ...how, touches, targetTouches: touches, changedTouches: touches }),
        );
        // The finger has left, so touches stay empty and only changedTouches names it.
        // dispatchEvent returns false when a listener prevented the default, and then no mouse
        // events follow, as in a real browser.
        const isTaken = !send(new TouchEvent('touchend', { ...how, changedTouches: touches }));
        for (const type of isTaken ? [] : ['mousedown', 'mouseup', 'click'])
          send(new MouseEvent(type, { ...how, ...place, detail: 1 }));
        // A pause of 60 ms keeps two taps close enough to count as a double tap.
        await new Promise(done => setTimeout(done, 60));
      }
    }, times);
  // Counts the different districts named in all requests so far. Bodies of [27409] and [] give 1;
  // one further id makes it 2.
  const districts = async () => {
    const bodies = (await backEnd.bodies(PINS)) as { districtId: number[] }[];
    return new Set(bodies.flatMap(({ districtId }) => districtId)).size;
  };
  await atRest(page);
  const zoomed = page.waitForResponse(`**${PINS}`);
  await tap(2);
  expect((await zoomed).request().postDataJSON()).toMatchObject({ districtId: [] });
  await atRest(page);
  // Still only the district of the search: the double tap zoomed without choosing what lay below
  // it.
  expect(await districts()).toBe(1);
  await tap(1);
  await expect.poll(districts).toBe(2);
});

test('two chosen districts fill the map with their pins', async ({ page, backEnd }) => {
  const ids = [27409, 27410];
  await openMap(
    page,
    ids.map(districtId => makePlace('district', { districtId, cityId: 274, name: 'حي' })),
  );
  await expect(pins(page).first()).toBeVisible();
  expect(await lastAsked(backEnd)).toMatchObject({ districtId: ids, geo_bounding_box: null });
  await expectPinsOfLastRequest(page, backEnd);
  await atRest(page);
  // all() does not wait for pins to appear, so it depends on the exact count checked just before.
  for (const pin of await pins(page).all()) await expect(pin).toBeInViewport();
  // Two boxes overlap when each starts before the other ends, both across and down; touching edges
  // don't count. Comparing by identity skips only the pin itself, so two pins on the same spot are
  // still reported.
  const covered = await pins(page).evaluateAll(all => {
    const boxes = all.map(pin => pin.getBoundingClientRect());
    return boxes.filter(a =>
      boxes.some(
        b => a !== b && a.left < b.right && b.left < a.right && a.top < b.bottom && b.top < a.bottom,
      ),
    );
  });
  expect(covered).toEqual([]);
  // A drag keeps the zoom, so east minus west tells how closely the map had been fitted to the
  // districts. A missing box gives NaN, which fails the comparison.
  const box = (await pan(page)).geo_bounding_box;
  expect(Number(box?.bottom_right.lon) - Number(box?.top_left.lon)).toBeLessThan(0.3);
});

test('the whole country shows cities, and a tap chooses one', async ({ page, backEnd }) => {
  await searched(page, { lastView: consts.MAP_VIEW_MOBILE });
  await open(page);
  await button(page, 'الرياض').click({ timeout: 20_000 });
  await expect(page.getByRole('button', { name: /: الرياض$/ })).toBeVisible();
  await expect(pins(page).first()).toBeVisible();
  // One request in the whole journey: the view of the cities asks for no pins, and choosing one
  // does.
  expect(await backEnd.requests(PINS)).toHaveLength(1);
});

test('commercial results offer no map', async ({ page }) => {
  await searched(page, { category: consts.COMMERCIAL, lastView: consts.MAP_VIEW_MOBILE });
  await open(page);
  // Waits for results first, since a count of zero buttons would also hold on a page that has not
  // loaded.
  await expect(page.getByTestId('virediroCard').first()).toBeVisible();
  await expect(button(page, 'الخريطة')).toHaveCount(0);
});

test('pins: premium ones lie on top, and unreadable listings are left out', async ({ page, backEnd }) => {
  // Each id lies 0.02 degrees north of the one before, from 21.52 for id 1. The rest is spread
  // last, so the empty location of id 5 replaces the computed one.
  const at = (id: number, rest: object) => ({ id, location: { lat: 21.5 + id / 50, lon: 39.2 }, ...rest });
  const properties = [
    at(1, { propertyInfo: { conversionPrice: 950_000 } }),
    at(2, {
      propIdentityTypeId: consts.PROPERTY_COMPOUND_TYPE_ID,
      packageData: { subsPkg: consts.PREMIUM_LISTING_COMPOUND },
      projectInfo: { conversionPriceMin: 1_200_000 },
    }),
    at(3, { packageData: { subsPkg: consts.PREMIUM_LISTING }, propertyInfo: { conversionPrice: 3_000_000 } }),
    at(4, { propertyInfo: { propertySubType: 'فيلا' } }),
    at(5, { location: {}, propertyInfo: { conversionPrice: 1 } }),
    'malformed',
  ];
  // Six entries but four pins: id 5 has no coordinates and the last entry is no object.
  await backEnd.fault(PINS, { body: { status: true, data: { properties, count: 6 } } });
  await openMap(page, [jeddah]);
  await expect(pins(page)).toHaveCount(4);
  // The stacking order is set on each pin's parent, so sorting by its z-index lists the pins from
  // the lowest to the topmost.
  const fromBelow = await pins(page).evaluateAll(all =>
    all
      .sort((a, b) => Number(a.parentElement?.style.zIndex) - Number(b.parentElement?.style.zIndex))
      .map(pin => pin.ariaLabel),
  );
  // From below these are ids 1, 4, 3 and 2. Id 4 has no price and shows its type instead; the
  // compound shows its lowest price as a "from" price.
  expect(fromBelow).toEqual([/^950 ?ألف$/, /^فيلا$/, /^3 ملايين$/, /^من 1\.2M/].map(expect.stringMatching));
});

test('slow and failing pins never show another listing', async ({ page, backEnd }) => {
  const { data } = await backEnd.ask(PROPERTIES_FILTER_URL_V6, {
    cityId: 274,
    properties: true,
    pageSize: 50,
  });
  const homes = (data.properties as ListingRecord[]).filter(
    ({ propertyOwner: owner }) => owner?.whatsApp && owner.phone,
  );
  const a = homes[0] as ListingRecord;
  // Needs a phone other than that of a, or the call at the end could not tell whose listing the
  // card holds.
  const b = homes.find(home => home.propertyOwner?.phone !== a.propertyOwner?.phone) as ListingRecord;
  const c = homes.at(-1) as ListingRecord;
  // Without a price a pin shows its type, so the three can be found as buttons named a, b and c.
  // They lie 0.05 degrees apart.
  const properties = Object.entries({ a, b, c }).map(([name, { id }], index) => ({
    id,
    location: { lat: 21.5, lon: 39.2 + index / 20 },
    propertyInfo: { propertySubType: name },
  }));
  await backEnd.fault(PINS, { body: { status: true, data: { properties, count: 3 } } });
  await backEnd.fault(SINGLE_PROPERTY_URL + a.id, { delayMs: 2000 });
  await backEnd.fault(SINGLE_PROPERTY_URL + c.id, { status: 500 });
  await signedIn(page, backEnd);
  await open(page);
  await button(page, 'الخريطة').click();
  await button(page, 'جدة').click({ timeout: 20_000 });
  await expect(pins(page)).toHaveCount(3);
  await atRest(page);

  const slowResponse = page.waitForResponse(`**${SINGLE_PROPERTY_URL}${a.id}`);
  // The listing b is chosen while a is still on its way. The card is checked only after the late
  // answer has arrived, as before that it could not have done any harm.
  await button(page, 'a').press('Enter');
  await button(page, 'b').press('Enter');
  await slowResponse;
  await expect(card(page)).toContainText(String(b.propertyInfo?.title));

  await card(page).getByRole('link').click();
  await expect(page.getByRole('heading', { name: String(b.propertyInfo?.title) }).first()).toBeVisible();
  await page.goBack();
  await expect(card(page)).toContainText(String(b.propertyInfo?.title));

  await settled(page);
  await button(page, 'c').press('Enter');
  await expect(page.getByText(/تعذّر تحميل هذا الإعلان/)).toBeVisible();
  // The card of b must go as well, or it would pass for the listing that failed to load.
  await expect(card(page)).toHaveCount(0);

  // The call comes last: the browser's own prompt for it swallows later input.
  await button(page, 'b').press('Enter');
  await card(page).getByRole('button', { name: 'اتصال' }).click();
  await expect.poll(() => opened(page)).toEqual([`tel:+966${b.propertyOwner?.phone}`]);
});

test('in the old lead flow, WhatsApp on a card asks for a name before the chat', async ({
  page,
  backEnd,
}) => {
  await backEnd.fault('remote-config', { body: { LeadGenerationOldFlow: true } });
  const { data } = await backEnd.ask(PINS, { cityId: 274 });
  const home = (data.properties as ListingRecord[]).find(each => each.propertyOwner?.whatsApp);
  // A single pin is left, which the click below needs: Playwright refuses to click a locator that
  // matches several elements.
  await backEnd.fault(PINS, { body: { status: true, data: { properties: [home], count: 1 } } });
  await openMap(page, [jeddah]);
  await atRest(page);
  await pins(page).click();
  await card(page).getByRole('button', { name: 'واتساب' }).click();
  const sheet = page.getByTestId('whatsAppConnect');
  await sheet.getByLabel('الاسم').fill('سارة علي');
  await sheet.getByLabel('رقم الجوال').fill('551234567');
  await sheet.getByRole('button', { name: 'بدء المحادثة' }).click();
  await expect
    .poll(() => opened(page))
    .toEqual([expect.stringContaining(String(home?.propertyOwner?.whatsApp))]);
  // Matching an array also fixes its length, so exactly one lead may be sent, for this listing.
  expect(await backEnd.requests(URL_WHATSAPP_CONNECT)).toMatchObject([{ body: { entity_id: home?.id } }]);
});

test('a viewing of a home that the marketplace manages is requested on its card', async ({
  page,
  backEnd,
}) => {
  const { data: home } = await backEnd.ask(SINGLE_PROPERTY_URL + EXAMPLES.managed);
  // Reuses the full record of the listing as its pin, with a location set so that it can be drawn.
  const pin = { ...home, location: { lat: 21.5, lon: 39.2 } };
  await backEnd.fault(PINS, { body: { status: true, data: { properties: [pin], count: 1 } } });
  await openMap(page, [jeddah]);
  await atRest(page);
  await pins(page).click();
  await card(page).getByRole('button', { name: 'طلب معاينة' }).click();
  await expect(page.getByRole('heading', { name: 'طلب معاينة' })).toBeVisible();
});

test('a failed request for pins says so, and the next pan recovers', async ({ page, backEnd }) => {
  await openMap(page, [jeddah]);
  await expect(pins(page).first()).toBeVisible();
  // Only the next request fails, so the second pan gets a real answer. It is set after the first
  // pins have come, to spare the opening request.
  await backEnd.fault(PINS, { status: 500, times: 1 });
  await pan(page);
  await expect(page.getByText(/تعذّر تحميل النتائج/)).toBeVisible();
  await expect(pins(page)).toHaveCount(0);
  // Neither a count nor "no results" may appear, because a failure must not read as an empty area.
  await expect(page.getByText(/^النتائج المعروضة|^لا توجد نتائج/)).toHaveCount(0);
  await pan(page);
  await expect(pins(page).first()).toBeVisible();
});

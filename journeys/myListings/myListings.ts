import type { Locator, Page } from '@playwright/test';
import type { MyListing } from '../../src/domain/myListings/records';
import { MY_POSTED_PROPERTIES_LIST } from '../../src/services/endpoints/myListings';
import { button } from '../support/find';
import { goTo } from '../support/openAt';
import { type BackEnd, expect, open, signedIn } from '../support/test';

export const cards = (page: Page) => page.getByTestId('myListing');
export const statusBox = (page: Page) => page.getByRole('button', { name: /^(Status|الحالة):/ });

/** Goes to the page without a menu, as a link does. */
export async function followLink(page: Page, params?: object) {
  await page.getByRole('tablist').waitFor();
  await goTo(page, 'POST_PROPERTY_MY_LIST_PAGE_ROUTE', params);
}

export async function openAs(page: Page, backEnd: BackEnd, phone: string, params?: object) {
  await signedIn(page, backEnd, phone);
  await open(page, '/more', { language: 'en' });
  await followLink(page, params);
}

/** Brokers and developers are offered the business app once after each start. */
export const passOffer = (page: Page) => page.getByRole('button', { name: /^Continue/ }).click();

export async function chooseStatus(page: Page, name: string) {
  await statusBox(page).click();
  await page.getByRole('menuitem', { name: new RegExp(`^${name} `) }).click();
}

export async function act(card: Locator, action: string) {
  await button(card, 'Listing actions').click();
  await card.page().getByRole('menuitem', { name: action, exact: true }).click();
}

export const cardOf = (page: Page, id: unknown) => cards(page).filter({ hasText: String(id) });

/** The account's first ten listings of a status, as the back end has them. */
export async function listed(backEnd: BackEnd, phone: string, statusTypeId: number) {
  const { token } = (await backEnd.signIn(phone)).data;
  const { data } = await backEnd.ask(MY_POSTED_PROPERTIES_LIST, { page: 0, statusTypeId }, token);
  return data.properties as (MyListing & {
    id: number;
    postPropertyId: string;
    userPropertyFiles: { name: string }[];
  })[];
}

/** Scrolls a virtual list until it has shown `count` different rows; no row may show twice on the way. */
export async function scrollThrough(list: Locator, rows: Locator, count: number) {
  const seen = new Set<string>();
  let repeats = 0;
  await expect
    .poll(
      async () => {
        const texts = await rows.allTextContents();
        repeats += texts.length - new Set(texts).size;
        for (const text of texts) seen.add(text);
        await list.evaluate(box => box.scrollBy(0, box.clientHeight));
        return seen.size;
      },
      { intervals: [100], timeout: 60_000 },
    )
    .toBe(count);
  expect(repeats, 'repeated rows').toBe(0);
}

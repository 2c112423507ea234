import type { Page } from '@playwright/test';
import { routes } from '../../src/services/names/routes';
import { goTo } from '../support/openAt';
import { type BackEnd, expect, open } from '../support/test';

type Home = { testDoor: { recorder: { name: string }[] } };

export const eventNames = (page: Page) =>
  page.evaluate(() => (globalThis as unknown as Home).testDoor.recorder.map(({ name }) => name));

export async function start(page: Page, language: 'ar' | 'en' = 'en') {
  await open(page, '/more', { language });
  await page.getByRole('tablist').waitFor();
}

export const openListing = (page: Page, id: number) =>
  goTo(page, routes.PROPERTY_DETAIL_PAGE_ROUTE, { params: { id } });

export const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
export const choose = (page: Page, name: string) => page.getByRole('radio', { name, exact: true }).click();
export const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

/** Moves a slider by its keys: to its start, then so many steps on. */
export async function slide(page: Page, name: string, steps: number) {
  const slider = page.getByRole('slider', { name });
  for (const key of ['Home', ...Array(steps).fill('ArrowUp')]) await slider.press(key);
}

export async function enterCode(page: Page) {
  await field(page, 'Verification code').pressSequentially('1234');
  await press(page, 'Continue');
}

/** The bodies posted to an endpoint, once there are `count` of them. */
export async function posted(backEnd: BackEnd, path: string, count: number) {
  await expect.poll(async () => (await backEnd.requests(path)).length).toBe(count);
  return (await backEnd.requests(path)).map(({ body }) => body as Record<string, unknown>);
}

import type { Page } from '@playwright/test';
import { field, press } from '../support/find';
import { type BackEnd, expect } from '../support/test';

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

import type { Page } from '@playwright/test';
import type { Order } from '../../sandbox/areas/payments/orders';
import { type BackEnd, expect, pressInFrame } from '../support/test';

/** Takes one of the ways that the gateway's card page offers. */
export const atCardPage = (page: Page, name: string | RegExp) =>
  pressInFrame(page, page.frameLocator('iframe').getByRole('link', { name }));

/** The link on the bank's page by which a card is charged. */
export const bankPage = (page: Page) => page.frameLocator('iframe').getByRole('link', { name: /^Pay/ });

/** The bank takes the money, and the app doesn't hear of it. */
export const payUnseen = async (page: Page, backEnd: BackEnd) =>
  expect((await backEnd.visit((await bankPage(page).getAttribute('href')) ?? '')).status).toBe(302);

export const orders = async (backEnd: BackEnd) =>
  ((await backEnd.steer('GET', 'orders')) as Order[]).map(({ amount, state }) => [amount, state]);

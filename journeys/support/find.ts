import type { Locator, Page } from '@playwright/test';

type Within = Page | Locator;

/**
 * A name is meant whole; a pattern may match a part. Covered pages stay in the document, before the one in front, so the
 * last button or field is taken.
 */
export const button = (within: Within, name: string | RegExp) =>
  within.getByRole('button', { name, exact: true }).last();
export const field = (within: Within, name: string) =>
  within.getByRole('textbox', { name, exact: true }).last();

export const press = (within: Within, name: string | RegExp) => button(within, name).click();
export const choose = (within: Within, name: string) =>
  within.getByRole('radio', { name, exact: true }).click();

export const heading = (within: Within, name: string | RegExp) =>
  within.getByRole('heading', { name, exact: true });
export const tab = (within: Within, name: string) => within.getByRole('tab', { name, exact: true });

/** The cards of listings. */
export const cards = (within: Within) => within.getByTestId('virediroCard');

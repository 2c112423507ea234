import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import { pictureAt } from '../../sandbox/world/pictures';

export type Upload = { name: string; mimeType: string; buffer: Buffer };

/** A drawn photo of a villa. */
export async function photo(number: number): Promise<Upload> {
  const picture = await pictureAt(`/${number}/villa-${number}.jpg`)!;
  return { name: `villa-${number}.webp`, mimeType: picture.type, buffer: picture.body };
}

/** The same file with as many bytes as a phone's would have. */
export const sized = (file: Upload, bytes: number): Upload => ({
  ...file,
  buffer: Buffer.concat([file.buffer], bytes),
});

/** A PDF file, padded to a size if one is given. */
export function pdf(name: string, megabytes?: number): Upload {
  const paper = readFileSync('sandbox/areas/content/papers/licence.ar.pdf');
  const buffer = megabytes ? Buffer.concat([paper], megabytes * 2 ** 20) : paper;
  return { name, mimeType: 'application/pdf', buffer };
}

/** Presses an upload box and a source in its sheet, and hands the browser's picker the files. */
export async function addFiles(page: Page, box: string | RegExp, source: string, files: Upload[]) {
  await page.getByRole('button', { name: box }).click();
  const picker = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: source }).click();
  await (await picker).setFiles(files);
}

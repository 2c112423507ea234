// Every page in Arabic and in English on the narrowest screen: fit for screen readers, without raw texts, nothing too wide.
import { expect } from '../support/test';
import { accessibilityFaults, deafToKeys, rawTexts, tooWide } from './findings';
import { sweep } from './rounds';
import { test } from './test';
import { saveScreenshot } from './visiting';

test.use({ trace: 'off', keepsSessions: true });
test.slow();

for (const language of ['ar', 'en'] as const)
  sweep(language, `reads well in ${language}`, async ({ page, visit }) => {
    expect.soft(await rawTexts(page), 'raw texts').toEqual([]);
    expect.soft(await tooWide(page), 'wider than the screen').toEqual([]);
    expect.soft(await deafToKeys(page), 'answers a click, but not the keyboard').toEqual([]);
    // A notice that fades during the check lacks contrast, so a finding must show twice.
    const faults = await accessibilityFaults(page);
    expect.soft(faults.length ? await accessibilityFaults(page) : faults, 'accessibility').toEqual([]);
    await saveScreenshot(page, `${visit.title} ${language}`);
  });

import { visits } from '../../src/testing/visits/all';
import { expect, signedIn } from '../support/test';
import { accessibilityFaults, rawTexts, tooWide } from './findings';
import { test } from './test';
import { openVisit, reportedErrors, saveScreenshot } from './visiting';

test.use({ trace: 'off' });
test.slow();

for (const visit of visits)
  for (const language of ['ar', 'en'] as const)
    test(`${visit.title} reads well in ${language}`, async ({ page, backEnd, server }) => {
      if (visit.phone) await signedIn(page, backEnd, visit.phone);
      await openVisit(page, visit, { address: server, language });

      expect.soft(await rawTexts(page), 'raw texts').toEqual([]);
      expect.soft(await tooWide(page), 'wider than the screen').toEqual([]);
      // A notice that fades during the check lacks contrast, so a finding must show twice.
      const faults = await accessibilityFaults(page);
      expect.soft(faults.length ? await accessibilityFaults(page) : faults, 'accessibility').toEqual([]);
      expect.soft(await reportedErrors(page), 'reported errors').toEqual([]);
      await saveScreenshot(page, `${visit.title} ${language}`);
    });

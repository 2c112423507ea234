// Prints the back end's documents into sandbox/papers: `node --import tsx scripts/papers.ts`.
import path from 'node:path';
import { chromium } from '@playwright/test';
import { papers } from '../sandbox/pages';
import { serve } from '../sandbox/serve';
import type { World } from '../sandbox/world/records';
import { findBrowser } from './browser.mjs';

async function print() {
  const { address, close } = await serve({} as World);
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const page = await browser.newPage();
  for (const language of ['en', 'ar'])
    for (const name of Object.keys(papers)) {
      await page.goto(`${address}/pages/document/${language}/${name}`);
      const file = path.join(__dirname, `../sandbox/papers/${name}.${language}.pdf`);
      await page.pdf({ path: file, width: '420px', height: '594px', printBackground: true });
    }
  await browser.close();
  await close();
}

print();

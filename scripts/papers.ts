// Prints the back end's documents into sandbox/areas/content/papers: `node --import tsx scripts/papers.ts`.
import path from 'node:path';
import { chromium } from '@playwright/test';
import { papers } from '../sandbox/areas/content/pages';
import { serve } from '../sandbox/server/serve';
import { createWorld } from '../sandbox/world/world';
import { findBrowser } from './browser.js';

async function print() {
  const { address, close } = await serve(createWorld());
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const page = await browser.newPage();
  for (const language of ['en', 'ar'])
    for (const name of Object.keys(papers)) {
      await page.goto(`${address}/pages/document/${language}/${name}`);
      // The app's header names the document already.
      await page.addStyleTag({ content: 'body{background:#fff}h1{display:none}section{border:0;padding:0}' });
      const file = path.join(__dirname, `../sandbox/areas/content/papers/${name}.${language}.pdf`);
      await page.pdf({ path: file, width: '420px', height: '594px', printBackground: true });
    }
  await browser.close();
  await close();
}

print();

import type { Page } from '@playwright/test';
import { expect } from './test';

/** A line as people have it on the road: 400 ms and 400 kbit/s. */
const SLOW = { offline: false, latency: 400, downloadThroughput: 50_000, uploadThroughput: 50_000 };

/** Puts a page on a slow line, and counts what it loads there from now on. */
export async function onSlowLine(page: Page) {
  const session = await page.context().newCDPSession(page);
  const open = new Map<string, { type: string; url: string }>();
  const loaded: { type: string; url: string; bytes: number }[] = [];
  let last = Date.now();
  session.on('Network.requestWillBeSent', ({ requestId, type = 'Other', request: { url } }) => {
    if (url.startsWith('http')) open.set(requestId, { type, url });
  });
  const end = (requestId: string, bytes: number) => {
    const request = open.get(requestId);
    if (!request) return;
    open.delete(requestId);
    last = Date.now();
    loaded.push({ ...request, bytes });
  };
  session.on('Network.loadingFinished', ({ requestId, encodedDataLength }) =>
    end(requestId, encodedDataLength),
  );
  session.on('Network.loadingFailed', ({ requestId }) => end(requestId, 0));
  await session.send('Network.enable');
  await session.send('Network.emulateNetworkConditions', SLOW);
  return {
    /** Resolves once nothing has been asked for in two seconds. */
    settled: () =>
      expect.poll(() => open.size === 0 && Date.now() - last > 2000, { timeout: 60_000 }).toBe(true),
    /** The photos of listings, each with its size. */
    photos: () => [
      ...new Set(loaded.flatMap(({ url }) => /(properties|compound)\/\d+\/images\/.*/.exec(url)?.[0] ?? [])),
    ],
    /** In kB, by the browser's types of requests, and in all. */
    sizes() {
      const sizes: Record<string, number> = { all: 0 };
      // Phones have the typefaces in the app.
      for (const { type, bytes } of loaded)
        for (const name of type === 'Font' ? [] : [type, 'all'])
          sizes[name] = Math.round((sizes[name] ?? 0) + bytes / 1000);
      return sizes;
    },
  };
}

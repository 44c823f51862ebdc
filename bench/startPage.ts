import { chromium } from 'playwright-core';
import { build } from 'vite';
import { chromiumFlags, findChromium } from '../scripts/chromium.mjs';
import { releasePage } from '../scripts/releasePage.mjs';
import { startServer } from '../scripts/server.mjs';
import { START_LIMIT, startSize, total } from '../tests/browser/startSize';
import type { BenchRow } from './BenchRow';

/** What a new player's phone fetches before the login scene can be used. */
export default async function bench(): Promise<BenchRow[]> {
  await build({ logLevel: 'warn' });
  const world = await startServer({ page: releasePage });
  const browser = await chromium.launch({ executablePath: findChromium(), args: chromiumFlags });
  try {
    const sizes = await startSize(await browser.newPage({ viewport: { width: 720, height: 1280 } }), world.url);
    const parts = Object.entries(sizes).map(([kind, size]) => `${kind} ${Math.round(size)}`);
    const value = total(sizes);
    const limit = `under ${START_LIMIT} KB: ${parts.join(', ')}`;
    return [{ name: 'before the login scene, compressed', value, unit: 'KB', limit, ok: value < START_LIMIT }];
  } finally {
    await browser.close();
    await world.close();
  }
}

import { gzipSync } from 'node:zlib';
import { chromium } from 'playwright-core';
import { build } from 'vite';
import { chromiumFlags, findChromium } from '../scripts/chromium.mjs';
import { releasePage } from '../scripts/releasePage.mjs';
import { startServer } from '../scripts/server.mjs';
import type { BenchRow } from './BenchRow';

/** What a new player's phone fetches before the login scene shows. */
export default async function bench(): Promise<BenchRow[]> {
  await build({ logLevel: 'warn' });
  const world = await startServer({ page: releasePage });
  const browser = await chromium.launch({ executablePath: findChromium(), args: chromiumFlags });
  try {
    const page = await browser.newPage({ viewport: { width: 720, height: 1280 } });
    const files: Promise<number>[] = [];
    page.on('response', response => {
      if (response.url().startsWith(world.url)) files.push(response.body().then(weigh, () => 0));
    });
    await page.goto(world.url);
    await page.waitForFunction(`globalThis.$?.UIMgr?.isShown('LoginSceneView')`, undefined, { timeout: 60_000 });
    const bytes = (await Promise.all(files)).reduce((sum, size) => sum + size, 0);
    const value = bytes / 1024;
    return [{ name: 'start page, compressed', value, unit: 'KB', limit: 'under 1,024 KB', ok: value < 1024 }];
  } finally {
    await browser.close();
    await world.close();
  }
}

/** Fonts are compressed as they are. */
const weigh = (body: Buffer) => Math.min(body.length, gzipSync(body).length);

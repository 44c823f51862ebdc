import { chromium } from 'playwright-core';
import { createServer } from 'vite';
import { chromiumFlags, findChromium } from '../scripts/chromium.mjs';
import type { BenchRow } from './BenchRow';

/** A frame of 3,000 drawn nodes, 300 of them moving, beside the same picture made with bare PixiJS. */
export default async function bench(): Promise<BenchRow[]> {
  const vite = await createServer({
    logLevel: 'warn',
    server: { host: '127.0.0.1', port: 0, hmr: false },
    optimizeDeps: { include: ['pixi.js', '@esotericsoftware/spine-core', '@esotericsoftware/spine-pixi-v8'] },
  });
  await vite.listen();
  const browser = await chromium.launch({
    executablePath: findChromium(),
    args: [...chromiumFlags, '--enable-precise-memory-info'],
  });
  try {
    const page = await browser.newPage({ viewport: { width: 720, height: 1280 } });
    page.on('pageerror', error => console.error(error));
    await page.goto(`${vite.resolvedUrls!.local[0]}bench/page/frame.html`);
    await page.waitForFunction('window.result', undefined, { timeout: 120_000 });
    const { ours, bare } = (await page.evaluate('window.result')) as { ours: number; bare: number };
    const name = 'frame with 3,000 nodes, 300 moving';
    return [{ name, value: ours, unit: 'ms', peer: bare, limit: 'at most twice bare PixiJS', ok: ours <= 2 * bare }];
  } finally {
    await browser.close();
    await vite.close();
  }
}

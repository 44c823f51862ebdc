import { type Browser, chromium } from 'playwright-core';
import { createServer } from 'vite';
import { chromiumFlags, findChromium } from '../scripts/chromium.mjs';
import type { BenchRow } from './BenchRow';

/** A frame of 3,000 drawn nodes, 300 of them moving, beside the same picture made with bare PixiJS. */
export default async function bench(): Promise<BenchRow[]> {
  const vite = await createServer({
    logLevel: 'warn',
    server: {
      host: '127.0.0.1',
      port: 0,
      hmr: false,
      // A page on its own gets a clock of 5 µs instead of 100.
      headers: { 'Cross-Origin-Opener-Policy': 'same-origin', 'Cross-Origin-Embedder-Policy': 'require-corp' },
    },
    optimizeDeps: { include: ['pixi.js', '@esotericsoftware/spine-core', '@esotericsoftware/spine-pixi-v8'] },
  });
  await vite.listen();
  const browser = await chromium.launch({
    executablePath: findChromium(),
    args: [...chromiumFlags, '--enable-precise-memory-info'],
  });
  try {
    const url = `${vite.resolvedUrls!.local[0]}bench/page/frame.html`;
    const runs = [await run(browser, url), await run(browser, url), await run(browser, url)];
    // Where things come to lie in memory differs from run to run.
    const { ours, bare } = runs.sort((a, b) => a.ours / a.bare - b.ours / b.bare)[1]!;
    const name = 'frame with 3,000 nodes, 300 moving';
    const limit = 'at most 1.5 times bare PixiJS';
    return [{ name, value: ours, unit: 'ms', peer: bare, limit, ok: ours <= 1.5 * bare }];
  } finally {
    await browser.close();
    await vite.close();
  }
}

async function run(browser: Browser, url: string): Promise<{ ours: number; bare: number }> {
  const page = await browser.newPage({ viewport: { width: 720, height: 1280 } });
  page.on('pageerror', error => console.error(error));
  await page.goto(url);
  await page.waitForFunction('window.result', undefined, { timeout: 120_000 });
  const result = (await page.evaluate('window.result')) as { ours: number; bare: number };
  await page.close();
  return result;
}

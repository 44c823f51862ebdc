import { gzipSync } from 'node:zlib';
import type { Page } from 'playwright-core';

/** Kilobytes. */
export const START_LIMIT = 700;

/**
 * What a new player fetches until the login scene can be used: kilobytes by kind, as a server sends them compressed.
 * The features are held back: the login does without them.
 */
export async function startSize(page: Page, url: string): Promise<Record<string, number>> {
  const files = new Map<string, string>();
  page.on('request', request => {
    if (request.method() === 'GET' && request.url().startsWith(url)) files.set(request.url(), request.resourceType());
  });
  await page.route('**/features-*', () => {});
  await page.goto(url);
  const isReady = `globalThis.ClassUtil?.getClassByName('AgentMgr').Ins.currentServer`;
  await page.waitForFunction(isReady, undefined, { timeout: 60_000 });
  await page.evaluate('new Promise(done => requestAnimationFrame(() => requestAnimationFrame(done)))');
  await page.evaluate('document.fonts.ready.then(() => {})');

  const sizes: Record<string, number> = {};
  for (const [file, kind] of files) {
    if (file.includes('/features-')) continue;
    const body = Buffer.from(await (await fetch(file)).arrayBuffer());
    // fonts are compressed as they are
    sizes[kind] = (sizes[kind] ?? 0) + Math.min(body.length, gzipSync(body).length) / 1024;
  }
  return sizes;
}

export const total = (sizes: Record<string, number>): number =>
  Object.values(sizes).reduce((sum, size) => sum + size, 0);

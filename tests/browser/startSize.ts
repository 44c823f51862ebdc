import { gzipSync } from 'node:zlib';
import type { Page } from 'playwright-core';

/** Kilobytes. */
export const START_LIMIT = 700;

/**
 * What a new player fetches until the login scene can be used, pictures and fonts included: kilobytes by kind, as a server
 * sends them compressed. Only then the game may ask for its features, which never come here.
 */
export async function startSize(page: Page, url: string): Promise<Record<string, number>> {
  const files = new Map<string, string>();
  const features = page.waitForRequest('**/features-*', { timeout: 60_000 });
  let isOver = false;
  page.on('request', request => {
    isOver ||= request.url().includes('/features-');
    const isFile = request.method() === 'GET' && request.url().startsWith(url);
    if (isFile && !isOver) files.set(request.url(), request.resourceType());
  });
  await page.route('**/features-*', () => {});
  await page.goto(url);
  await features;
  if (!(await page.evaluate(canStart))) throw new Error('The features were asked for before the login could be used');

  const sizes: Record<string, number> = {};
  for (const [file, kind] of files) {
    const body = Buffer.from(await (await fetch(file)).arrayBuffer());
    // fonts are compressed as they are
    sizes[kind] = (sizes[kind] ?? 0) + Math.min(body.length, gzipSync(body).length) / 1024;
  }
  return sizes;
}

const canStart = `Boolean(ClassUtil.getClassByName('AgentMgr').Ins.currentServer && $.UIMgr.isOpen('LoginSceneView'))`;

export const total = (sizes: Record<string, number>): number =>
  Object.values(sizes).reduce((sum, size) => sum + size, 0);

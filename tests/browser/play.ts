import { readFile } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, normalize } from 'node:path';
import { type Browser, chromium, type Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, expect } from 'vitest';

const types: Record<string, string> = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.woff2': 'font/woff2',
};

/** The release build, as a plain file server would give it out. */
async function releasePage(request: IncomingMessage, response: ServerResponse): Promise<void> {
  const address = normalize(request.url!.split('?')[0]!);
  const file = address === '/' ? '/index.html' : address;
  try {
    const body = await readFile(join('dist', file));
    response.writeHead(200, { 'content-type': types[extname(file)] ?? 'application/octet-stream' }).end(body);
  } catch {
    response.writeHead(404).end();
  }
}

let browser: Browser;
let world: { url: string; close(): Promise<void> };
const pages: Page[] = [];
const errors: string[] = [];

beforeAll(async () => {
  const tools = '../../scripts';
  const { startServer } = await import(/* @vite-ignore */ `${tools}/server.mjs`);
  const { findChromium, chromiumFlags } = await import(/* @vite-ignore */ `${tools}/chromium.mjs`);
  world = await startServer({ page: releasePage });
  browser = await chromium.launch({ executablePath: findChromium(), args: chromiumFlags });
});

afterEach(async () => {
  for (const page of pages.splice(0)) await page.close();
  expect(errors.splice(0)).toEqual([]);
});

afterAll(async () => {
  await browser?.close();
  await world?.close();
});

/** Opens the game on a phone's screen. Errors on the page fail the test. */
export async function openGame(query = ''): Promise<Page> {
  const page = await browser.newPage({ viewport: { width: 720, height: 1280 }, hasTouch: true });
  pages.push(page);
  page.on('pageerror', error => errors.push(String(error.stack ?? error)));
  await page.goto(`${world.url}/${query}`);
  return page;
}

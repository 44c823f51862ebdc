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
export async function openGame(query = ''): Promise<Player> {
  const page = await browser.newPage({ viewport: { width: 720, height: 1280 }, hasTouch: true });
  pages.push(page);
  page.on('pageerror', error => errors.push(String(error.stack ?? error)));
  await page.goto(`${world.url}/${query}`);
  return new Player(page);
}

/** The first one of that name, for the page to find. */
const nodeIn = (view: string, name: string) =>
  `(function find(node) {
    return node.name === '${name}' ? node : node.children.map(find).find(Boolean);
  })(UIMgr.getView('${view}').root)`;

/** Sees views and nodes by their names, and touches the screen where they are. */
export class Player {
  constructor(readonly page: Page) {}

  /** Until the view stands, and shows the node. */
  async sees(view: string, node?: string): Promise<void> {
    const there = node ? ` && ${nodeIn(view, node)}?.activeInHierarchy` : '';
    await this.page.waitForFunction(`window.UIMgr?.isShown('${view}')${there}`, undefined, { timeout: 40_000 });
  }

  async seesNoMore(view: string): Promise<void> {
    await this.page.waitForFunction(`!window.UIMgr.isOpen('${view}')`, undefined, { timeout: 10_000 });
  }

  /** In the middle of a node. Buttons are dead while a view loads, as for anybody. */
  async taps(view: string, node: string): Promise<void> {
    await this.page.waitForFunction("!ClassUtil.getClassByName('Gloamix').Ins.viewLoading");
    const { x, y } = await this.placeOf(view, node);
    await this.page.touchscreen.tap(x, y);
    await this.page.waitForTimeout(300);
  }

  async tapsAt(x: number, y: number): Promise<void> {
    await this.page.touchscreen.tap(x, y);
    await this.page.waitForTimeout(300);
  }

  async drags(view: string, node: string, upwards: number): Promise<void> {
    const { x, y } = await this.placeOf(view, node);
    await this.page.mouse.move(x, y);
    await this.page.mouse.down();
    await this.page.mouse.move(x, y - upwards, { steps: 10 });
    await this.page.mouse.up();
    await this.page.waitForTimeout(300);
  }

  /** Into the text field that is open. */
  async types(text: string): Promise<void> {
    await this.page.keyboard.type(text);
    await this.page.keyboard.press('Enter');
    await this.page.waitForTimeout(100);
  }

  /** What the page knows. */
  reads<T>(expression: string): Promise<T> {
    return this.page.evaluate(expression) as Promise<T>;
  }

  private placeOf(view: string, node: string): Promise<{ x: number; y: number }> {
    return this.reads(`(() => {
      const node = ${nodeIn(view, node)};
      if (!node?.activeInHierarchy) throw new Error('${view} shows no ${node}');
      const { center } = node.worldRect();
      return { x: center.x, y: innerHeight - center.y };
    })()`);
  }
}

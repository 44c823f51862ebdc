// Takes pictures of screens, with their sample data: node scripts/shot.mjs MailBoxView BagView
import { mkdirSync } from 'node:fs';
import { chromium } from 'playwright-core';
import { chromiumFlags, findChromium } from './chromium.mjs';
import { startServer } from './server.mjs';

const folder = '.cache/shots';
mkdirSync(folder, { recursive: true });
const world = await startServer();
const browser = await chromium.launch({ executablePath: findChromium(), args: chromiumFlags });
try {
  for (const view of process.argv.slice(2)) {
    const page = await browser.newPage({ viewport: { width: 720, height: 1280 } });
    page.on('console', line => line.type() === 'error' && console.error(line.text()));
    page.on('pageerror', error => console.error(error));
    await page.goto(`${world.url}/?view=${view}`);
    await page.waitForFunction(`globalThis.$?.UIMgr?.isShown('${view}')`, undefined, { timeout: 60_000 });
    await page.waitForLoadState('networkidle');
    await page.waitForTimeout(1000); // for its opening animation
    const path = `${folder}/${view}.png`;
    await page.screenshot({ path });
    console.log(path);
    await page.close();
  }
} finally {
  await browser.close();
  await world.close();
}

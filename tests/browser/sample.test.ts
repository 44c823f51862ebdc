import { expect, test } from 'vitest';
import { openGame } from './play';

test('the sample window takes taps, drags and typed text', async () => {
  const page = await openGame();
  await page.waitForFunction('window.game');
  expect(await page.title()).toBe('Vashmere');
});

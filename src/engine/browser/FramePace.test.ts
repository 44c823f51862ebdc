/*
 * Feeds FramePace the refresh times of 100 seconds for each screen and compares the average frame
 * rate.
 */
import { expect, test } from 'vitest';
import { FramePace } from './FramePace';

test.each([
  [60, 60, 60],
  [59.94, 60, 59.94],
  [60.05, 60, 60.05],
  [75, 60, 60],
  [120, 60, 60],
  [144, 60, 60],
  [30, 60, 30],
  [60, 10, 10],
  [144, 10, 10],
])('a screen with %d Hz that is asked for %d frames a second shows %d', (refreshes, asked, shown) => {
  const pace = new FramePace();
  let frames = 0;
  for (let i = 1; i <= refreshes * 100; i++) if (pace.isDue((i * 1000) / refreshes, asked)) frames++;
  // One frame more or less shifts the average by only 0.01.
  expect(Math.abs(frames / 100 - shown)).toBeLessThan(0.1);
});

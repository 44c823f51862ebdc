import type { Clock } from '../drivers';

export const browserClock: Clock = {
  now: () => Date.now(),
  setTimeout: (fn, milliseconds) => window.setTimeout(fn, milliseconds),
  setInterval: (fn, milliseconds) => window.setInterval(fn, milliseconds),
  clear: id => window.clearTimeout(id as number | undefined),
};

import type { Storage } from '../drivers';
import { reportError } from '../report';

/** What the browser doesn't store, because it may not or has no room left. It lasts as long as the page. */
const unstored = new Map<string, string>();
let isReported = false;

function tolerate<T>(use: () => T): T | undefined {
  try {
    return use();
  } catch (error) {
    if (!isReported) reportError(error, 'local storage');
    isReported = true;
    return undefined;
  }
}

export const browserStorage: Storage = {
  get: key => unstored.get(key) ?? tolerate(() => localStorage.getItem(key)) ?? undefined,
  set(key, value) {
    const store = () => {
      localStorage.setItem(key, value);
      return true;
    };
    if (tolerate(store)) unstored.delete(key);
    else unstored.set(key, value);
  },
  remove(key) {
    unstored.delete(key);
    tolerate(() => localStorage.removeItem(key));
  },
  clear() {
    unstored.clear();
    tolerate(() => localStorage.clear());
  },
  isLasting: key => !unstored.has(key),
};

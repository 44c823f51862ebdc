import type { Storage } from '../drivers';
import { reportError } from '../report';

/** A browser may refuse to store anything, or have no room left: the game goes on and only forgets. */
function tolerate<T>(use: () => T): T | undefined {
  try {
    return use();
  } catch (error) {
    reportError(error, 'local storage');
    return undefined;
  }
}

export const browserStorage: Storage = {
  get: key => tolerate(() => localStorage.getItem(key)) ?? undefined,
  set: (key, value) => tolerate(() => localStorage.setItem(key, value)),
  remove: key => tolerate(() => localStorage.removeItem(key)),
  clear: () => tolerate(() => localStorage.clear()),
};

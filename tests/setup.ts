import { beforeEach, vi } from 'vitest';
import '../src/core/globals';
import { clearSingles } from '../src/core/base/single';
import { Logger } from '../src/core/log/Logger';
import { definedTables } from '../src/core/tables/defineTable';
import { TablePackLoader } from '../src/core/text/TablePackLoader';
import { resetEngine } from '../src/engine/headless/resetEngine';
import { keepPorts } from '../src/engine/port';

// Test files share their modules, so every test begins with the game as it is when its code has just loaded.

beforeEach(() => {
  resetEngine();
  clearSingles();
  for (const table of definedTables()) table.parse('');
  TablePackLoader.clear();
  Logger.setMaxLines(0);
  Logger.setMaxLines(100);

  const undo = [keepPorts(), keepGlobals()];
  return () => {
    vi.restoreAllMocks();
    vi.unstubAllGlobals();
    for (const each of undo) each();
  };
});

/** Start-up and host adapters leave values on the page, and another `JSON.parse`. */
function keepGlobals(): () => void {
  const { parse } = JSON;
  const kept = Object.getOwnPropertyDescriptors(globalThis);
  return () => {
    JSON.parse = parse;
    for (const name of Object.keys(globalThis))
      if (!Object.hasOwn(kept, name)) Reflect.deleteProperty(globalThis, name);
    Object.defineProperties(globalThis, kept);
  };
}

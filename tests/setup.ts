import { beforeEach, vi } from 'vitest';
import '../src/core/globals';
import { seededChance } from '../src/battle/world/chance';
import { clearSingles } from '../src/core/base/single';
import { Logger } from '../src/core/log/Logger';
import { definedTables } from '../src/core/tables/defineTable';
import { TablePackLoader } from '../src/core/text/TablePackLoader';
import { resetEngine } from '../src/engine/headless/resetEngine';
import { keepPorts } from '../src/engine/port';
import { luck } from '../world/luck';

// Test files share their modules, so every test begins with the game as it is when its code has just loaded.

function beginAnew(): void {
  resetEngine();
  clearSingles();
  for (const table of definedTables()) table.parse('');
  TablePackLoader.clear();
  Logger.setMaxLines(0);
  Logger.setMaxLines(100);
}

beginAnew(); // for what the next file does while it loads
beforeEach(() => {
  const forget = keepPorts();
  beginAnew(); // a game that ends here still tells the world its score
  forget();
  const undo = [keepPorts(), keepGlobals()];
  Math.random = seededChance(1); // what passes once passes anywhere
  let battles = 0;
  luck.battleUuid = () => `battle ${++battles}`;
  return () => {
    vi.clearAllMocks();
    vi.restoreAllMocks();
    vi.unstubAllGlobals();
    vi.unstubAllEnvs();
    for (const each of undo) each();
  };
});

/** Start-up and host adapters leave values on the page, and another `JSON.parse`. */
function keepGlobals(): () => void {
  const { parse } = JSON;
  const find = (name: string) => Reflect.getOwnPropertyDescriptor(globalThis, name);
  const kept = new Map(Object.keys(globalThis).map(name => [name, find(name)!]));
  return () => {
    JSON.parse = parse;
    for (const name of Object.keys(globalThis)) if (!kept.has(name)) Reflect.deleteProperty(globalThis, name);
    for (const [name, was] of kept) if (find(name)?.value !== was.value) Object.defineProperty(globalThis, name, was);
  };
}

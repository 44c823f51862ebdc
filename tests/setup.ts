import { beforeEach } from 'vitest';
import '../src/core/globals';
import { clearSingles } from '../src/core/base/single';
import { engine } from '../src/engine/Engine';
import { clock, useHeadlessDrivers } from '../src/engine/headless/drivers';

beforeEach(() => {
  useHeadlessDrivers();
  clock.reset();
  clearSingles();
  for (const child of [...engine.root.children]) child.destroy();
  engine.step();
});

import { beforeEach } from 'vitest';
import { engine } from '../src/engine/Engine';
import { clock, useHeadlessDrivers } from '../src/engine/headless/drivers';

beforeEach(() => {
  useHeadlessDrivers();
  clock.reset();
  for (const child of [...engine.root.children]) child.destroy();
  engine.step();
});

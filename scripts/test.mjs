// The whole check: format, lint, types, unit tests, the release build, and the release played in Chromium.
import { run } from './run.mjs';

const steps = [
  ['biome', ['check', '.']],
  ['tsc', ['--noEmit']],
  ['vitest', ['run']],
  ['vite', ['build', '--logLevel', 'warn']],
  ['vitest', ['run', '--config', 'tests/browser/vitest.config.ts']],
];
for (const [tool, args] of steps) {
  if (!(await run(tool, args))) {
    console.error(`failed: ${tool} ${args.join(' ')}`);
    process.exit(1);
  }
}

// The whole check: format, lint, types, unit tests, the release build, and the release played in Chromium.
// `npm test -- quick` leaves out the release and the second time zone.
import { spawnSync } from 'node:child_process';
import { run } from './run.mjs';

const isQuick = process.argv.includes('quick');
const steps = [
  ['biome', ['check', '.']],
  ['tsc', ['--noEmit']],
  ['vitest', ['run', ...(isQuick ? ['--project', 'UTC'] : [])]],
];
if (!isQuick) {
  const { status } = spawnSync(process.execPath, ['scripts/setup.mjs', '--browser'], { stdio: 'inherit' });
  if (status !== 0) process.exit(1);
  steps.push(['vite', ['build', '--logLevel', 'warn']]);
  steps.push(['vitest', ['run', '--config', 'tests/browser/vitest.config.ts']]);
}
for (const [tool, args] of steps) {
  if (!(await run(tool, args))) {
    console.error(`failed: ${tool} ${args.join(' ')}`);
    process.exit(1);
  }
}

// Format, lint and types, side by side.
import { run } from './run.mjs';

const results = await Promise.all([run('biome', ['check', '.']), run('tsc', ['--noEmit'])]);
process.exit(results.every(Boolean) ? 0 : 1);

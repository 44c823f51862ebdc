import { createRequire } from 'node:module';
import { resolve } from 'node:path';
import { build } from 'vite';
import { tableText } from '../world/tables/packTables';
import type { BenchRow } from './BenchRow';

const PROMISE = 200_000;
const outDir = resolve('.cache/bench');

/** Whole battles of five against five, by the code as players get it: in one piece. */
export default async function bench(): Promise<BenchRow[]> {
  await build({
    logLevel: 'warn',
    build: {
      ssr: 'bench/BattleRun.ts',
      outDir,
      rollupOptions: { output: { format: 'cjs', entryFileNames: '[name].cjs' } },
    },
  });
  const { turnsPerSecond }: typeof import('./BattleRun') = createRequire(import.meta.url)(`${outDir}/BattleRun.cjs`);
  const names = ['SkillTable', 'SkillExtTable', 'BuffTable'];
  const value = turnsPerSecond(Object.fromEntries(names.map(name => [name, tableText(name)])));
  const limit = `at least ${PROMISE.toLocaleString('en')}`;
  return [{ name: 'battles of five against five', value, unit: 'turns a second', limit, ok: value >= PROMISE }];
}

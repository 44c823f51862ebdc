import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { build } from 'vite';
import { answerAsset } from '../world/assets/answerAsset';
import { tableNames, tableText } from '../world/tables/packTables';
import type { BenchRow } from './BenchRow';

/** Milliseconds. */
const PROMISE = 4;
const outDir = resolve('.cache/bench');

/** A battle with its effects and floating numbers, by the code as players get it. Nothing is drawn. */
export default async function bench(): Promise<BenchRow[]> {
  await build({
    logLevel: 'error',
    build: {
      ssr: 'bench/BattleFrameRun.ts',
      outDir,
      rollupOptions: { output: { format: 'es', entryFileNames: '[name].mjs' } },
    },
  });
  const { href } = pathToFileURL(`${outDir}/BattleFrameRun.mjs`);
  const { startGame, frameTimes }: typeof import('./BattleFrameRun') = await import(/* @vite-ignore */ href);
  const tables = Object.fromEntries(tableNames().map(name => [name, tableText(name)]));
  startGame(tables, path => answerAsset(path)?.body);
  frameTimes('first'); // its first frames wait for the world, which draws the art only now
  const times = frameTimes('second');
  const average = times.reduce((sum, time) => sum + time) / times.length;
  const slow = times[Math.floor(0.95 * times.length)]!;
  const name = 'frame of a battle with twelve units, without drawing';
  const limit = `at most ${PROMISE} ms`;
  return [
    { name: `${name}, average`, value: average, unit: 'ms', limit, ok: average <= PROMISE },
    { name: `${name}, 95th percentile`, value: slow, unit: 'ms', limit, ok: slow <= PROMISE },
  ];
}

import { readFileSync } from 'node:fs';
import { pack, unpack } from '../src/core/codec/QuickLz';
import { type BenchRow, callsPerSecond } from './BenchRow';

const LEAST = 200;

export default async function bench(): Promise<BenchRow[]> {
  const read = (file: string) => new Uint8Array(readFileSync(`tests/data/quicklz/${file}`));
  const plain = read('table.bin');
  const level1 = read('table.level1.qlz');
  const level3 = read('table.level3.qlz');
  const speeds = callsPerSecond(
    () => unpack(level1),
    () => unpack(level3),
    () => pack(plain),
  ).map(calls => (calls * plain.length) / 1e6);
  const row = (name: string, value: number, least: number): BenchRow => {
    return { name: `QuickLZ: ${name}`, value, unit: 'MB/s', limit: `at least ${least}`, ok: value >= least };
  };
  return [
    row('unpack level 1', speeds[0]!, LEAST),
    row('unpack level 3', speeds[1]!, LEAST),
    row('pack', speeds[2]!, 10),
  ];
}

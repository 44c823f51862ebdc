import { CanyonTable } from './CanyonTable';

/** The next wave that a boss leads, from that one on. */
export function bossFrom(wave: number): { wave: number; code: number; picture: string } | undefined {
  for (let row = CanyonTable.get(wave); row; row = CanyonTable.get(row.id + 1)) {
    const [code] = row.monsters?.findLast(([, isBoss]) => isBoss === 1) ?? [];
    if (code) return { wave: row.id, code, picture: row.picture };
  }
  return undefined;
}

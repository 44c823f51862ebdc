import { MineClearanceModule } from './MineClearanceModule';
import { MineEventTable } from './MineEventTable';

/** The row that tells what a cell holds. */
const contentAt = (pos: number) => MineEventTable.get(MineClearanceModule.Ins.cells.get(pos)?.eventId ?? 0)?.content;

/** Those who wait there, in their places. */
export const monstersAt = (pos: number) => contentAt(pos)?.[0] ?? [];

export const rewardsAt = (pos: number) => (contentAt(pos)?.[2] ?? []).map(([kind, code, num]) => ({ kind, code, num }));

/** The one whom the player sees. */
export function bossAt(pos: number): number {
  const monsters = monstersAt(pos);
  const [unit = 0] = monsters.find(([, isBoss]) => isBoss) ?? monsters[0] ?? [];
  return unit;
}

import { RiskModule } from '../../adventure/RiskModule';
import type { Rune } from '../../net/records/Rune';
import { RuneSlotTable } from './runeTables';

/** A place where a hero wears a rune, or could. */
export interface RuneSlot {
  runeData: Rune | null;
  /** 1 to 27 */
  pos: number;
  heroUuid: string;
  /** The hero is the player's own. */
  isMyself: boolean;
  /** The line-up whose runes are shown; else those that the hero always wears. */
  teamId?: number;
}

const stage = () => RiskModule.Ins.stageInfo?.stage ?? 0;

/** Its stage must lie behind the player. */
export function isSlotOpen(pos: number): boolean {
  const row = RuneSlotTable.get(pos);
  return row !== undefined && stage() > row.unlockStage;
}

/** The stage that opens the next slots. */
export function nextSlotStage(): number {
  const stages = RuneSlotTable.store
    .getValues()
    .toArray()
    .map(({ unlockStage }) => unlockStage);
  return Math.min(...stages.filter(each => each >= stage()));
}

/** Where the slots stand on their field, by their number. */
// biome-ignore format: one row for each group
export const RuneSlotLayout: Readonly<Record<number, readonly [x: number, y: number]>> = {
  1: [-140, 130], 2: [-210, 70], 3: [-280, 0], 4: [-140, 0], 5: [-210, -60], 6: [-280, -130], 7: [-140, -130], 8: [-210, -190], 9: [-140, -260],
  10: [0, 130], 11: [-70, 70], 12: [70, 70], 13: [0, 0], 14: [-70, -60], 15: [70, -60], 16: [0, -130], 17: [-70, -190], 18: [70, -190],
  19: [140, 130], 20: [210, 70], 21: [140, 0], 22: [280, 0], 23: [210, -60], 24: [140, -130], 25: [280, -130], 26: [210, -190], 27: [140, -260],
};

import type { Thing } from '../../../bag/item/ItemTable';

/** What the player has to reach. */
export enum GoalKind {
  Stage = 2,
  InvasionWave = 4,
  TombFloor = 5,
}

export type MilestonePack = readonly [code: number, goodsId: number, goal: number, rewards: readonly Thing[]];

/** For each kind: how many seconds its packs are there. */
export type MilestoneConfig = readonly (readonly [kind: GoalKind, length: number, packs: readonly MilestonePack[]])[];

export interface MilestoneData {
  /** By pack. */
  packs?: Readonly<Record<number, { goalKind: GoalKind; endDt: number }>>;
  received?: readonly number[];
}

const words: Readonly<Record<GoalKind, readonly [name: string, unit: string]>> = {
  [GoalKind.Stage]: ['冒险', '关'],
  [GoalKind.InvasionWave]: ['妖邪入侵', '波'],
  [GoalKind.TombFloor]: ['墓穴探宝', '层'],
};

/** Other kinds have no text. */
export function praiseFor(kind: GoalKind, goal: number): string {
  const [name, unit] = words[kind] ?? [];
  return name ? `恭喜${name}通过${goal}${unit}\n特献贺礼，助君再进！` : '';
}

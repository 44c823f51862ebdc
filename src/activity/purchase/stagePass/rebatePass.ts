import type { Thing } from '../../../bag/item/ItemTable';
import { listOf } from '../../../core/base/readJson';
import { inOrder, type PassRow, passRowOf } from '../pass/passes';

/** A floor of the tower, and what it brings. Milestones end with a 1. */
export type RebateFloor = readonly [floor: number, reserved: unknown, things: readonly Thing[], isMilestone?: number];

/** The configuration is a list of them. */
export type RebateStage = readonly [
  stage: number,
  reserved: unknown,
  alsoReserved: unknown,
  /** Floors to pass before the tower leads here. */
  opensAfter: number,
  floors: readonly RebateFloor[],
  /** How many times its price the pass is worth. */
  worth: number,
];

export interface RebateData {
  stage?: number;
  /** The player has bought this stage. */
  unlockedFlag?: boolean;
  unlockGoodsId: number;
  received?: readonly { code: number; freeClaimed?: boolean; paidClaimed?: boolean }[];
}

/** Takes everything that is due. */
export interface RebateClaim {
  stage: number;
  code: 0;
}

/** Everything here is for those who have bought the pass. Others see what waits for them, too. */
export function rebateRows([, , , , floors]: RebateStage, data: RebateData, passed: number): PassRow[] {
  const rows = floors.map(([id, , paid, isMilestone]) => {
    const isClaimed = listOf(data.received).some(({ code, paidClaimed }) => code === id && paidClaimed);
    const record = { freeClaimed: isClaimed, paidClaimed: isClaimed };
    const reward = { id, free: [], paid, isMilestone: isMilestone === 1 };
    return passRowOf(reward, { isReached: passed >= id, isBought: true, record });
  });
  return inOrder(rows);
}

import type { Thing } from '../../../bag/item/ItemTable';
import { listOf } from '../../../core/base/readJson';
import type { HelpEntry } from '../../../ui/common/help/helpSections';
import { inOrder, type PassRow, passRowOf } from '../pass/passes';

/** The configuration is a list of them. */
export type AdventureStage = readonly [
  reserved: unknown,
  alsoReserved: unknown,
  /** Seconds that each player has to buy the pass. */
  length: number,
  /** What its rewards are worth, in yuan. */
  value: number,
  reservedToo: unknown,
  /** What it usually costs, in yuan. */
  listPrice: number,
  /** The rules, in the first stage only. */
  help?: readonly HelpEntry[],
];

/** What a stage of the adventure brings. */
export type AdventureReward = readonly [stage: number, free: readonly Thing[], paid: readonly Thing[]];

export interface AdventureData {
  /** Of the pass. */
  stage?: number;
  /** When the player's time has begun. */
  beginDt: number;
  /** The player has bought this stage. */
  unlockedFlag?: boolean;
  unlockGoodsId: number;
  hangUpRows: readonly AdventureReward[];
  received?: readonly AdventureRecord[];
}

export interface AdventureRecord {
  /** The stage of the adventure. */
  hangUpCode: number;
  freeClaimed?: boolean;
  paidClaimed?: boolean;
}

/** Takes everything that is due. */
export interface AdventureClaim {
  stage: number;
  hangUpCode: 0;
}

/** `reached` is the player's stage in the adventure. */
export function adventureRows({ hangUpRows, received, unlockedFlag }: AdventureData, reached: number): PassRow[] {
  const rows = listOf(hangUpRows).map(([id, free, paid]) => {
    const record = listOf(received).find(({ hangUpCode }) => hangUpCode === id);
    return passRowOf({ id, free, paid }, { isReached: reached >= id, isBought: unlockedFlag, record });
  });
  return inOrder(rows);
}

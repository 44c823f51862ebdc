import type { Thing } from '../../../bag/item/ItemTable';
import { listOf } from '../../../core/base/readJson';
import { ActModule } from '../../ActModule';
import type { Pack } from './PackAct';

export type GiftRow = readonly [
  code: number,
  goodsId: number,
  name: string,
  rewards: readonly Thing[],
  _?: unknown,
  picture?: string,
  caption?: string,
  /** How many times its price it is worth. */
  worth?: number,
];

export interface GiftData {
  /** What is offered to the player, each until its own time. */
  giftL?: readonly (readonly [code: number, end: number])[];
  received?: readonly number[];
}

export interface Gift extends Pack {
  code: number;
  row: GiftRow;
}

/** What the player has not bought, in the server's order. Gifts that aren't configured can't be sold. */
export function giftsOf(id: number): Gift[] {
  const rows = listOf(ActModule.Ins.getInfo<readonly GiftRow[]>(id)?.config);
  const { giftL, received } = ActModule.Ins.getData<GiftData>(id) ?? {};
  const bought = listOf(received);
  return listOf(giftL).flatMap(([code, end]) => {
    const row = rows.find(([id]) => id === code);
    return row && !bought.includes(code) ? { code, end, goodsId: row[1], rewards: row[3], row } : [];
  });
}

export const byEnd = (a: Pack, b: Pack): number => a.end - b.end;

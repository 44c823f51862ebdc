import { listOf } from '../../core/base/readJson';
import { FishingModule } from '../FishingModule';
import type { TackleInfo } from '../FishingMsg';
import { FishingEntityTable } from '../fishingTables';
import type { FishingAttrRow } from '../PrefixNumLabel';

/** What pieces of tackle give together, level and random attributes, by `FishingAttr`. Of some only the last one counts. */
export function totalOf(pieces: readonly TackleInfo[]): Map<number, number> {
  const total = new Map<number, number>();
  for (const piece of pieces) {
    const ofLevel = listOf(FishingModule.Ins.tackle.rowOf(piece)?.attrs);
    const rolled = listOf(piece.attrs).map(({ kind, value }) => [kind, value] as const);
    for (const [kind, value] of [...ofLevel, ...rolled]) {
      const before = FishingEntityTable.get(kind)?.exclusive ? 0 : (total.get(kind) ?? 0);
      total.set(kind, before + value);
    }
  }
  return total;
}

export const attrRows = (attrs: Iterable<readonly [number, number]>): FishingAttrRow[] =>
  [...attrs].map(([kind, value]) => ({ kind, value, separator: '：', toFixed: 2 }));

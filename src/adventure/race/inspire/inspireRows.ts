import { EntityConfigUtil } from '../../../net/entity/EntityConfigUtil';
import type { RiseRow } from '../../../ui/common/attr/UpArrowLabel';
import { AdvInspireTable } from '../AdvInspireTable';

/** Levels that can be bought at once. */
const AT_ONCE = 5;

type Attr = readonly [id: number, value: number];

/** All levels are paid with the same item. */
export const inspireItem = () => AdvInspireTable.get(1)?.costs?.[0];

const priceOf = (level: number) => AdvInspireTable.get(level)?.costs?.[0]?.[2] ?? 0;

/** How many levels the player can pay with so many items, and what they cost. Who can't pay any is offered one. */
export function inspireOffer(level: number, owned: number): { levels: number; num: number } {
  let levels = 0;
  let num = 0;
  for (let next = level + 1; levels < AT_ONCE && AdvInspireTable.get(next); next++) {
    const sum = num + priceOf(next);
    if (levels && sum > owned) break;
    num = sum;
    levels++;
  }
  return { levels, num };
}

const attrsOf = (level: number): readonly Attr[] => AdvInspireTable.get(level)?.attrs ?? [];

/** What the team has on one level and on another. All of it is in percent. */
export const inspireRises = (level: number, next: number): RiseRow[] =>
  attrsOf(next).map(([id, value], i) => {
    const [, before] = attrsOf(level)[i] ?? [];
    return {
      name: `${EntityConfigUtil.attrName(id)}:`,
      leftAttr: EntityConfigUtil.attrValue(id, before),
      leftSuffix: before === undefined ? '' : '%',
      rightAttr: EntityConfigUtil.attrValue(id, value),
      rightSuffix: '%',
    };
  });

/** The same of one level alone. */
export const inspireValues = (level: number) =>
  attrsOf(level).map(([id, value]) => ({
    kind: id,
    nameText: `${EntityConfigUtil.attrName(id)}:`,
    valueText: `+${EntityConfigUtil.attrValue(id, value)}`,
    valueSuffix: '%',
  }));

import type { Thing } from '../../../bag/item/ItemTable';
import { listOf } from '../../../core/base/readJson';
import { EntityType } from '../../../data/EntityType';
import { GoodsState } from '../../../data/GoodsState';
import { HeroJobInfo } from '../../../data/HeroClass';
import { ElementSchool } from '../../../data/HeroRace';
import { EntityConfigUtil } from '../../../net/entity/EntityConfigUtil';

export enum CollectKind {
  Heroes = 1,
  Items = 2,
}

type Condition =
  /** 0 stands for any element, class or star. */
  | readonly [kind: CollectKind.Heroes, race: number, heroClass: number, star: number, count: number]
  | readonly [kind: CollectKind.Items, code: number, count: number];

export type CollectGoal = readonly [id: number, conditions: readonly [Condition], rewards: readonly Thing[]];

/** Lists or objects in each other. */
type Counts = number | null | { readonly [key: number]: Counts };

export interface CollectData {
  /** Ids of goals. */
  received?: readonly number[];
  /** By element and class, both from 1 on, and by star. */
  heroCounts?: Counts;
  itemCounts?: readonly { code: number; num: number }[];
}

export interface CollectClaim {
  id: number;
}

/** Without a key all of that level count. */
function sumOf(counts: Counts = 0, [key, ...others]: readonly (number | undefined)[]): number {
  if (typeof counts === 'number' || !counts) return counts ?? 0;
  const parts = key === undefined ? Object.values(counts) : [counts[key]];
  return parts.reduce<number>((sum, part) => sum + sumOf(part, others), 0);
}

function progressOf(condition: Condition, { heroCounts, itemCounts }: CollectData) {
  if (condition[0] === CollectKind.Items) {
    const [, code, max] = condition;
    const name = EntityConfigUtil.getEntityConfig(EntityType.Item, code)?.name ?? '';
    const key = listOf(itemCounts).find(item => item.code === code)?.num ?? 0;
    return { title: `收集${name}${max}个`, key, max };
  }
  const [, race, heroClass, star, max] = condition;
  const school = ElementSchool[race]?.name ?? '任意流派';
  const job = HeroJobInfo[heroClass]?.name ?? '任意职业';
  const title = `拥有${school}${job}${star ? `${star}星` : '任意星级'}灵将${max}名`;
  const place = (value: number) => (value ? value - 1 : undefined);
  return { title, key: sumOf(heroCounts, [place(race), place(heroClass), star || undefined]), max };
}

/** What was claimed stays so, also when the heroes are gone. */
export function collectRows(goals: readonly CollectGoal[], data: CollectData) {
  const received = listOf(data.received);
  const rows = goals.map(([id, [condition], rewards]) => {
    const progress = progressOf(condition, data);
    const open = progress.key >= progress.max ? GoodsState.CANGET : GoodsState.UNFINISHED;
    return { id, rewards, status: received.includes(id) ? GoodsState.RECEIVED : open, ...progress };
  });
  return rows.sort((a, b) => a.status - b.status || a.id - b.id);
}

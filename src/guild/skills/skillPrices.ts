import type { HeroClass } from '../../data/HeroClass';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { GuildModule } from '../GuildModule';
import { priceOf } from './GuildSkills';
import { GuildSkillResetTable } from './skillTables';

/** So many levels are learnt at once, if the player may learn and can pay for all of them, or else a single one. */
export const BATCH = 5;

/** [[kind, code, amount], …] */
type Price = readonly (readonly number[])[];

/** What the next tap learns: no levels at the top. */
export interface SkillBatch {
  levels: number;
  price: Price;
}

export function nextBatch(classId: HeroClass, kind: number): SkillBatch {
  const { skills } = GuildModule.Ins;
  const level = skills.getSkillLevel(classId, kind);
  const [first, ...more] = stepsBetween(classId, kind, level + 1, level + BATCH);
  if (!first) return { levels: 0, price: [] };
  const price = sumOf([first, ...more]);
  const isOpen = more.every((_, i) => skills.checkSkillConditions(classId, kind, level + 2 + i));
  if (more.length === BATCH - 1 && isOpen && EntityFactory.Ins.checkCost(price)) return { levels: BATCH, price };
  return { levels: 1, price: sumOf([first]) };
}

/** All that the class has cost. */
export function refundOf(classId: HeroClass): Price {
  const { skills } = GuildModule.Ins;
  const kinds = [...skills.kindsOf(classId).keys()];
  return sumOf(kinds.flatMap(kind => stepsBetween(classId, kind, 1, skills.getSkillLevel(classId, kind))));
}

/** The last price holds for all further resets. */
export function resetRow() {
  const rows = GuildSkillResetTable.store.getValues();
  return GuildSkillResetTable.get(GuildModule.Ins.skills.resetCount + 1) ?? rows[rows.length - 1];
}

/** As far as there are any. */
function stepsBetween(classId: HeroClass, kind: number, from: number, to: number): Price[] {
  const prices: Price[] = [];
  for (let level = from; level <= to; level++) {
    const row = GuildModule.Ins.skills.rowOf(classId, kind, level);
    if (!row) break;
    prices.push(priceOf(row));
  }
  return prices;
}

const sumOf = (prices: readonly Price[]): Price =>
  prices.reduce((sum, price) => EntityConfigUtil.mergeTriples(sum, price), []);

import { listOf } from '../core/base/readJson';
import { EntityFactory } from '../net/entity/EntityFactory';
import type { ToyRecord } from '../net/records/ToyRecord';
import { ToyModule } from './ToyModule';
import * as rules from './toyRules';

/** Every question about how far treasures can grow. Those that need only tables stand in `toyRules`. */
export const ToyTableUtil = {
  ...rules,

  // ---------------------------------------------------------------- soul casting

  /** For the next soul level, whether or not a breakthrough comes first. */
  canSoulLevelUp(toy: ToyRecord): boolean {
    const next = rules.soulLevelRow(toy, true);
    return next !== undefined && EntityFactory.Ins.checkCost(listOf(next.cost));
  },

  /** What its next breakthrough can take. Those that somebody wears are among them, but have to be taken off first. */
  breakMaterials(toy: ToyRecord): ToyRecord[] {
    const needs = rules.breakRow(toy, true)?.cost;
    return ToyModule.Ins.allToys.filter(
      other => other.uuid !== toy.uuid && other.fresh && rules.matchesMaterial(needs, other),
    );
  },

  canBreak(toy: ToyRecord): boolean {
    const next = rules.breakRow(toy, true);
    const free = ToyTableUtil.breakMaterials(toy).filter(({ heroUuid }) => !heroUuid);
    return next !== undefined && free.reduce((sum, { num }) => sum + num, 0) >= rules.materialCount(next.cost);
  },

  /** The player has a treasure that takes up souls. */
  anyCanBreakRow: (): boolean => ToyModule.Ins.allToys.some(toy => rules.breakRow(toy, true)),
};

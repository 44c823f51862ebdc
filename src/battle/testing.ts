import { fill } from '../core/tables/testing';
import { SkillKind, TargetSide, type ValueBase } from '../data/BattleEnum';
import type { BuffKind } from '../data/BuffKind';
import { EffectKind } from '../data/EffectKind';
import { TargetSelect } from '../data/TargetSelect';
import { BuffTable } from '../data/tables/BuffTable';
import { SkillExtTable } from '../data/tables/SkillExtTable';
import { SkillTable } from '../data/tables/SkillTable';
import type { BattleRes } from './BattleRes';
import { BattleLoop } from './world/BattleLoop';
import type { BattleUnit } from './world/BattleUnit';
import { BattleWorld } from './world/BattleWorld';
import type { Chance } from './world/chance';
import type { Fighter } from './world/Fighter';
import { makeUnit } from './world/makeUnit';
import type { ConditionArgs } from './world/TriggerCondition';

/** Without any wish it strikes the first enemy with full force. */
interface EffectWish {
  kind?: EffectKind;
  side?: TargetSide | 0;
  /** `TargetSelect`, then how many; empty for the whole side. */
  rule?: readonly number[];
  rate?: number;
  base?: ValueBase;
  buffs?: readonly number[];
  /** The buffs come before the damage or cure. */
  buffsFirst?: boolean;
  tempBuffs?: readonly number[];
  extra?: readonly number[];
}

interface SkillWish {
  type?: SkillKind;
  cost?: number;
  limit?: number;
  trigger?: ConditionArgs;
  linked?: readonly number[];
  killAnger?: number;
  effects?: readonly EffectWish[];
}

interface BuffWish {
  kind: BuffKind;
  chance?: number;
  amount?: number;
  duration?: number;
  args?: unknown;
}

/** For this test these are the only skills and buffs: `rules({ 7: {} }, { 71: { kind: BuffKind.Silence } })`. */
export function rules(skills: Record<number, SkillWish>, buffs: Record<number, BuffWish> = {}): void {
  const cells = (values: readonly number[] = [], width: number) =>
    Array.from({ length: width }, (_, i) => values[i] ?? '');
  const json = (value: unknown) => (value ? JSON.stringify(value) : '');
  const effectRows: (string | number)[][] = [];
  const skillRows = Object.entries(skills).map(([id, wish]) => {
    const { type = SkillKind.Normal, cost = 0, limit = 0, trigger, linked, killAnger = 0, effects = [{}] } = wish;
    const ids = effects.map((effect, i) => {
      const { kind = EffectKind.Damage, side = TargetSide.Enemy, rule = [TargetSelect.First, 1], rate = 1000 } = effect;
      const { base = 0, buffs: given, buffsFirst, tempBuffs = [], extra } = effect;
      const target = [side, ...cells(rule, 3)];
      const after = ['', base, '', '', Number(buffsFirst ?? false), ...cells(extra, 3), tempBuffs[0] ?? ''];
      effectRows.push([Number(id) * 10 + i, kind, ...target, rate, ...cells(given, 5), ...after]);
      return Number(id) * 10 + i;
    });
    const head = [id, '', 0, '', '', 0, type, cost, 1, ...cells(ids, 9)];
    return [...head, '', json(trigger), limit, '', '', ...cells(linked, 3), '', killAnger];
  });
  fill(SkillTable, ...skillRows);
  fill(SkillExtTable, ...effectRows);
  fill(
    BuffTable,
    ...Object.entries(buffs).map(([id, { kind, chance = 1000, amount = 0, duration = 0, args }]) => [
      id,
      kind,
      chance,
      amount,
      duration,
      0,
      0,
      0,
      json(args),
    ]),
  );
}

/** A battle in steps. Every hit is seen at once, unless `isWatched` is false. */
export class Bout {
  readonly world: BattleWorld;
  /** What happened. */
  readonly results: BattleRes[] = [];
  /** Hits that nobody has seen yet. */
  readonly pending: BattleRes[] = [];
  isWatched = true;

  constructor(fighters: readonly Fighter[], chance: Chance = () => 0.5) {
    this.world = new BattleWorld('bout', chance, {
      onRoundStart() {},
      onRoundEnd() {},
      onBattleEnd() {},
      onResult: result => {
        if (!result.pending) this.results.push(result);
        else if (this.isWatched) this.see(result);
        else this.pending.push(result);
      },
      onTriggeredResult: result => this.results.push(result),
      onCmdResult: result => this.pending.push(result),
    });
    for (const each of fighters) makeUnit(each, this.world);
  }

  unit(id: number): BattleUnit {
    return this.world.entites.get(id)!;
  }

  /** In each step, what has been seen happens, then one unit may act. */
  step(times = 1, seconds = 0): this {
    for (let i = 0; i < times; i++) BattleLoop.tick(this.world, seconds);
    return this;
  }

  /** The hit, and that its skill is over. */
  see(result: BattleRes): void {
    this.world.shownResults.push(result);
    this.world.finishedSkills.push({ fromId: result.casterId, skillID: result.skillId, lastId: result.idxID });
  }

  /** What skills did to whom: the unit, the change of its life, and the status of the hit. */
  get hits(): [unit: number, value: number, status: number][] {
    return this.results
      .filter(({ skillId }) => skillId)
      .map(({ entityId, effect }) => [entityId, effect!.value, effect!.status]);
  }
}

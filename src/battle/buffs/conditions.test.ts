import { expect, test } from 'vitest';
import { AttrId } from '../../data/AttrId';
import { TargetSide } from '../../data/BattleEnum';
import { BuffKind } from '../../data/BuffKind';
import { TriggerType } from '../../data/TriggerType';
import { CastSource } from '../BattleViewEnum';
import { fighter } from '../sampleFighters';
import { Bout, rules } from '../testing';
import { CastContext } from '../world/CastContext';
import type { ConditionArgs } from '../world/TriggerCondition';
import { checkTrigger } from '../world/triggerConditions';
import { give } from './testing';

const HOLDER = 1001;
const FRIEND = 1002;
const ENEMY = 2001;
const { Self, Friend, Enemy, Target, All, SelfDir } = TargetSide;

/** A hit by the enemy, unless somebody else is named. */
function hit(wish: Partial<CastContext> = {}): CastContext {
  return Object.assign(new CastContext(CastSource.SKILL, 300, ENEMY), wish);
}

test.each<[condition: ConditionArgs, met: number[], event?: CastContext]>([
  // who it happened to
  [[TriggerType.NormalCast, Self], [HOLDER]],
  [[TriggerType.NormalCast, Friend], [FRIEND]],
  [[TriggerType.ActionCast, Enemy], [ENEMY]],
  [
    [TriggerType.SkillEnd, SelfDir],
    [HOLDER, FRIEND],
  ],
  [
    [TriggerType.NormalCast, All],
    [HOLDER, FRIEND, ENEMY],
  ],
  [[TriggerType.NormalCast, Target], [HOLDER, FRIEND, ENEMY], hit()],
  [[TriggerType.NormalCast, Target], []],
  // what has happened: the holder has 300 of 1000 life, the friend has none
  [[TriggerType.BattleStart], [HOLDER, FRIEND, ENEMY]],
  [
    [TriggerType.RoundStart, 2],
    [HOLDER, FRIEND, ENEMY],
  ],
  [[TriggerType.RoundStart, 3], []],
  [[TriggerType.RoundStart, 0], []],
  [[TriggerType.Death, All], [FRIEND]],
  [
    [TriggerType.LifeBelow, All, 300],
    [HOLDER, FRIEND],
  ],
  [[TriggerType.LifeBelow, All, 299], [FRIEND]],
  [[TriggerType.Damage, Friend], [FRIEND], hit()],
  [[TriggerType.Damage, Enemy], [], hit({ fromId: HOLDER })],
  [[TriggerType.Damage, Friend], [], hit({ damage: 0 })],
  [[TriggerType.DamageShare, Self, 300], [HOLDER], hit()],
  [[TriggerType.DamageShare, Self, 301], [], hit()],
  [[TriggerType.DamageShare, Self, 300], [], hit({ sourceKind: CastSource.BUFF })],
  [[TriggerType.HitStatus, Self, [1, 5]], [HOLDER], hit({ status: 2 })],
  [[TriggerType.HitStatus, Self, [1, 3]], [], hit({ status: 2 })],
  [[TriggerType.HitStatus, Self, [2, 4, 6]], [], hit({ status: 7 })],
  // the holder has two marks, and one that has ended; of a buff the event tells who has got it
  [[TriggerType.SignNum, Self, BuffKind.Inert, 2], [HOLDER]],
  [[TriggerType.SignNum, Self, BuffKind.Inert, 3], []],
  [[TriggerType.BuffAdd, Self, [BuffKind.Inert]], [HOLDER, FRIEND, ENEMY], hit({ fromId: HOLDER, buffKind: 172 })],
  [[TriggerType.BuffAdd, Enemy, [BuffKind.Inert]], [], hit({ fromId: HOLDER, buffKind: 172 })],
  [[TriggerType.BuffAdd, Self, [BuffKind.Firing]], [], hit({ fromId: HOLDER, buffKind: 172 })],
  [[TriggerType.Hurt], [HOLDER, FRIEND, ENEMY]],
])('the condition %j is met by %j', (condition, met, event) => {
  rules({}, { 5: { kind: BuffKind.Inert } });
  const bout = new Bout([HOLDER, FRIEND, ENEMY].map(id => fighter(id, { lifeMax: 1000, life: 1000 })));
  bout.world.round = 4;
  bout.unit(HOLDER).addAttr(AttrId.Life, -700);
  bout.unit(FRIEND).addAttr(AttrId.Life, -1000);
  give(bout, HOLDER, [5, 5, 5]);
  bout.unit(HOLDER).buffLst[0]!.isValid = false;
  const isMet = (other: number) => checkTrigger(bout.unit(HOLDER), bout.unit(other), condition, bout.world, event);
  expect([HOLDER, FRIEND, ENEMY].filter(isMet)).toEqual(met);
});

import { expect, test } from 'vitest';
import { SkillKind } from '../../data/BattleEnum';
import { BuffKind } from '../../data/BuffKind';
import { ControlFlag } from '../BattleViewEnum';
import { fighter } from '../sampleFighters';
import { Bout, rules } from '../testing';
import { BuffInstance } from './BuffInstance';

const NORMAL = 1;
const ACTION = 2;
const { STUN, SILENCE, FROZEN, DISARM } = ControlFlag;

test.each<[rule: string, anger: number, flags: number, cast: number | undefined, left: number]>([
  ['without enough anger the normal skill, which brings some', 40, 0, NORMAL, 90],
  ['with enough the other one, which takes it', 100, 0, ACTION, 0],
  ['silenced the normal one', 100, SILENCE, NORMAL, 100],
  ['disarmed the other one', 100, DISARM, ACTION, 0],
  ['disarmed and without anger none', 50, DISARM, undefined, 50],
  ['frozen none', 100, FROZEN, undefined, 100],
  ['stunned none', 100, STUN, undefined, 100],
])('a unit casts %s', (_rule, anger, flags, cast, left) => {
  rules({ [NORMAL]: {}, [ACTION]: { type: SkillKind.Action, cost: 100 } });
  const bout = new Bout([fighter(1001, { anger, skills: [ACTION, NORMAL] }), fighter(2001)]);
  bout.isWatched = false;
  const unit = bout.unit(1001);
  const hold = { onBeforeAction: () => void (unit.status |= flags) };
  unit.buffLst.push(new BuffInstance({ kind: BuffKind.Frozen } as never, hold, 0));
  bout.step();
  expect([bout.pending[0]?.skillId, unit.anger]).toEqual([cast, left]);
});

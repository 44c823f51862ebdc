import { expect, test, vi } from 'vitest';
import { AttrId } from '../../data/AttrId';
import { SkillKind, TargetSide } from '../../data/BattleEnum';
import { TargetSelect } from '../../data/TargetSelect';
import { TriggerType } from '../../data/TriggerType';
import { CastSource } from '../BattleViewEnum';
import { fighter } from '../sampleFighters';
import { Bout, rules } from '../testing';
import type { BuffHandler } from './BuffHandler';
import { BuffInstance } from './BuffInstance';
import { CastContext } from './CastContext';
import { afterHurt } from './hurt';

const BLOW = 1;
const ANSWER = 2;
const buffOf = (handler: BuffHandler) => new BuffInstance({} as never, handler, 0);

test('a passive skill meets the unit that the event happened to, as often as its limit allows', () => {
  const trigger = [TriggerType.Damage, TargetSide.Enemy];
  const effects = [{ rule: [TargetSelect.TriggerTarget], rate: 100 }];
  rules({ [BLOW]: {}, [ANSWER]: { type: SkillKind.Passive, trigger, limit: 1, effects } });
  const [attacker, watcher] = [fighter(1001, { skills: [BLOW] }), fighter(1002, { skills: [ANSWER, ANSWER] })];
  const bout = new Bout([attacker, watcher, fighter(2001), fighter(2002)]);
  bout.unit(2001).addAttr(AttrId.Life, -4000);
  expect(bout.step(10).hits.slice(0, 3)).toEqual([
    [2002, -500, 0],
    [2002, -50, 0],
    [2002, -500, 0],
  ]);
});

test('the fallen answer to nothing', () => {
  const trigger = [TriggerType.RoundStart, 1];
  rules({ [ANSWER]: { type: SkillKind.Passive, trigger } });
  const bout = new Bout([fighter(1001, { skills: [ANSWER] }), fighter(1002), fighter(2001)]);
  bout.unit(1001).addAttr(AttrId.Life, -4000);
  expect(bout.step(5).hits).toEqual([]);
});

test('each buff hears for itself, also when another one ends over the same event', () => {
  const bout = new Bout([fighter(1001)]);
  const { triggers } = bout.world;
  const heard: string[] = [];
  const buffs = ['first', 'second', 'third'].map(name =>
    buffOf({
      onTrigger(_holder, other, buff) {
        heard.push(`${name} ${other.id}`);
        if (name === 'first') triggers.unsubscribe(TriggerType.Hurt, buff);
      },
    }),
  );
  for (const buff of buffs) triggers.subscribe(TriggerType.Hurt, bout.unit(1001), buff);
  for (let i = 0; i < 2; i++) triggers.fire(TriggerType.Hurt, bout.unit(1001));
  triggers.unsubscribe(TriggerType.Hurt, buffs[1]!);
  triggers.fireAll(TriggerType.Hurt);
  const all = ['first 1001', 'second 1001', 'third 1001'];
  expect(heard).toEqual([...all, ...all.slice(1), 'third 1001']);
});

test('a unit dies once, and who killed it gains anger once, whatever skills it has by then', () => {
  rules({ [BLOW]: { killAnger: 30 } });
  const bout = new Bout([fighter(1001, { skills: [BLOW], anger: 0 }), fighter(2001)]);
  bout.unit(1001).skills = [];
  const dead = bout.unit(2001);
  const onDead = vi.fn();
  dead.buffLst.push(buffOf({ onDead }));
  dead.addAttr(AttrId.Life, -4000);
  for (let i = 0; i < 2; i++) afterHurt(dead, -100, bout.world, new CastContext(CastSource.SKILL, 100, 1001, BLOW));
  expect([bout.unit(1001).anger, onDead.mock.calls.length]).toEqual([30, 1]);
  expect(bout.results.map(({ entityId, effect }) => [entityId, effect!.anger])).toEqual([[1001, 30]]); // all see it
});

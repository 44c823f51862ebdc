import { expect, test } from 'vitest';
import { AttrId } from '../../data/AttrId';
import { SkillKind } from '../../data/BattleEnum';
import { BuffKind } from '../../data/BuffKind';
import { fighter } from '../sampleFighters';
import { Bout, rules } from '../testing';
import { give } from './testing';

const { Atk, Life, Crit, Defence } = AttrId;
/** Ten-thousandths of the attack. */
const MORE_ATTACK: number = 1501;
const LESS_ATTACK: number = 2501;
const kindsOf = (bout: Bout, id: number) => bout.unit(id).buffLst.map(({ kind }) => kind);

/** Each round has one turn of each unit. */
function playRounds(bout: Bout, rounds: number): void {
  const { round } = bout.world;
  while (bout.world.round < round + rounds) bout.step();
}

test('a buff of two rounds that comes in the third ends with the fourth', () => {
  rules({}, { 5: { kind: BuffKind.Bleed, duration: 2, amount: 100 }, 6: { kind: BuffKind.Inert } });
  const bout = new Bout([fighter(1001), fighter(2001)]);
  playRounds(bout, 2);
  give(bout, 2001, [5, 6]);
  const seen = [1, 2, 3].map(() => {
    playRounds(bout, 1);
    return [bout.unit(2001).life, kindsOf(bout, 2001)];
  });
  const { Bleed, Inert } = BuffKind;
  expect(seen).toEqual([
    [3950, [Bleed, Inert]],
    [3900, [Inert]],
    [3900, [Inert]],
  ]);
});

test.each<[what: string, kind: BuffKind, casts: number[]]>([
  ['frozen does nothing for a round', BuffKind.Frozen, [2]],
  ['stunned does nothing for a round', BuffKind.Benumb, [2]],
  ['silenced uses its normal skill', BuffKind.Silence, [1, 2]],
  ['disarmed uses the other one', BuffKind.Disarm, [2, 1]],
])('who is %s', (_what, kind, casts) => {
  rules({ 1: {}, 2: { type: SkillKind.Action, cost: 100 } }, { 5: { kind, duration: 1 } });
  const bout = new Bout([fighter(1001, { skills: [1, 2], anger: 100 }), fighter(2001)]);
  give(bout, 1001, [5]);
  playRounds(bout, 2);
  expect(bout.results.flatMap(({ skillId }) => skillId || [])).toEqual(casts);
});

test.each<[rule: string, defence: number, lost: number]>([
  ['defence takes its share', 450, 471],
  ['at most 70 %', 5000, 301],
])('a burn counts the attack that its giver had, and %s', (_rule, defence, lost) => {
  rules({}, { 5: { kind: BuffKind.Firing, amount: 1000, duration: 1 }, 6: { kind: BuffKind.Shield8, amount: 5000 } });
  const bout = new Bout([fighter(1001), fighter(2001, { attrs: { [Defence]: defence } })]);
  give(bout, 2001, [5, 6]);
  bout.unit(1001).addAttr(Atk, 500);
  playRounds(bout, 1);
  const [tick, end] = bout.results.slice(-2).map(({ effect }) => effect!);
  const life = 4000 - lost;
  expect(tick).toMatchObject({ life, buffValues: [{ kind: BuffKind.Firing, value: -lost }] });
  // the life bar doesn't jump back
  expect(end).toMatchObject({ life, buffDel: [0], shield: 5000 });
});

test('who burns to death dies once, and is out of the battle', () => {
  rules(
    {},
    {
      5: { kind: BuffKind.Firing, amount: 1000 },
      7: { kind: BuffKind.DeathReward, args: [8] },
      8: { kind: MORE_ATTACK },
    },
  );
  const bout = new Bout([fighter(1001), fighter(2001, { life: 300 })]);
  give(bout, 2001, [5, 5, 7]);
  playRounds(bout, 1);
  expect([bout.unit(2001).life, kindsOf(bout, 1001), bout.world.isEnd]).toEqual([0, [MORE_ATTACK], true]);
});

test.each<[rule: string, kind: number, amount: number, attr: AttrId, values: [during: number, after: number]]>([
  ['points', 1001, 50, Atk, [1050, 1000]],
  ['a share in ten-thousandths', 1501, 2000, Atk, [1200, 1000]],
  ['fewer points', 2001, 50, Atk, [950, 1000]],
  ['a smaller share', 2501, 6000, Atk, [400, 1000]],
  ['a rate', 1511, 1000, Crit, [0.3, 0.2]],
  ['a rate by points, which does nothing', 1011, 1000, Crit, [0.2, 0.2]],
  ['life that was missing', 1002, 500, Life, [3800, 3300]],
  ['some life for a while', 2502, 5000, Life, [1650, 3300]],
  ['all life but the last, for a while', 2502, 10_000, Life, [1, 3300]],
])('a buff gives or takes %s', (_what, kind, amount, attr, values) => {
  rules({}, { 5: { kind, amount, duration: 1 } });
  const bout = new Bout([fighter(1001, { life: 3300, attrs: { [Crit]: 0.2 } }), fighter(2001)]);
  give(bout, 1001, [5]);
  const during = bout.unit(1001).getAttr(attr);
  playRounds(bout, 1);
  expect([during, bout.unit(1001).getAttr(attr)].map(value => Math.round(value * 1e6) / 1e6)).toEqual(values);
});

test('falls beyond nothing end without a trace, whichever ends first', () => {
  rules(
    {},
    { 5: { kind: LESS_ATTACK, amount: 6000, duration: 2 }, 6: { kind: LESS_ATTACK, amount: 6000, duration: 1 } },
  );
  const bout = new Bout([fighter(1001), fighter(2001)]);
  give(bout, 1001, [5, 6]);
  const seen = [0, 1, 1].map(rounds => {
    playRounds(bout, rounds);
    return bout.unit(1001).getAttr(Atk);
  });
  expect(seen).toEqual([0, 400, 1000]);
});

test('a dispel ends buffs of its kinds, and what they did', () => {
  rules(
    {},
    {
      5: { kind: LESS_ATTACK, amount: 5000 },
      6: { kind: BuffKind.Silence },
      7: { kind: BuffKind.Inert },
      9: { kind: BuffKind.Dispel, args: [LESS_ATTACK, BuffKind.Silence] },
    },
  );
  const bout = new Bout([fighter(1001)]);
  give(bout, 1001, [5, 6, 7, 9]);
  expect([bout.unit(1001).getAttr(Atk), kindsOf(bout, 1001)]).toEqual([1000, [BuffKind.Inert, BuffKind.Dispel]]);
  // what ended before it was told is not told at all
  expect(bout.results.map(({ effect }) => [effect!.buffDel, effect!.buffAdd?.map(({ xId }) => xId)])).toEqual([
    [[1, 0], undefined],
    [undefined, [2, 3]],
  ]);
});

test.each<[what: string, buff: Parameters<typeof rules>[1]]>([
  ['that nobody has rules for', { 5: { kind: BuffKind.Taunt } }],
  ['that its chance is against', { 5: { kind: BuffKind.Inert, chance: 400 } }],
  ['that is immune to itself', { 5: { kind: BuffKind.Immune, args: [BuffKind.Immune] } }],
  ['that the tables lack', {}],
  ['with a condition that its row lacks', { 5: { kind: BuffKind.CondAttr } }],
])('a buff %s does not stay', (_what, buff) => {
  rules({}, buff);
  const bout = new Bout([fighter(1001)]);
  give(bout, 1001, [5]);
  expect(bout.unit(1001).buffLst).toEqual([]);
});

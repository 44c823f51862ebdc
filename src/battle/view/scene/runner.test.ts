/*
 * Drives a `BattleWorldRunner` by hand, without the scene around it. `begin` starts a battle whose
 * callbacks note the player's strikes and the battle's end, then `run` moves time on in small
 * steps while the tests tap, change speed or push results. `begin` has to come first, since it
 * sets up the runner and its units. The runner and both lists are made anew before each test.
 */
import { beforeEach, expect, test } from 'vitest';
import { SkillKind } from '../../../data/BattleEnum';
import { Node } from '../../../engine/Node';
import type { BattleRes } from '../../BattleRes';
import { BattleUnitInfo } from '../../BattleUnitInfo';
import { AiMode, EntityKind, TorchEntityId, TorchSkillId } from '../../BattleViewEnum';
import { fighter } from '../../sampleFighters';
import { rules } from '../../testing';
import { BattleWorldRunner } from './BattleWorldRunner';

/** The figure fires it by itself. */
const SHOT = 1001;

let runner: BattleWorldRunner;
/** The player's strikes that are to be seen. */
let strikes: BattleRes[];
let ended: number[];

/**
 * The kind of a unit follows from its id, and all of them get both skills. Units are added between
 * `init` and `play`.
 */
function begin(mode: AiMode, ...ids: number[]): void {
  const agency = {
    onRoundStart() {},
    onRoundEnd() {},
    onBattleEnd: (result: number) => ended.push(result),
    onResult() {},
    onTriggeredResult() {},
    onCmdResult: (result: BattleRes) => strikes.push(result),
  };
  runner.init(agency, mode, 'battle', 15);
  for (const id of ids) {
    const entityKind = id === TorchEntityId ? EntityKind.TORCH : EntityKind.HERO;
    runner.addUnit(Object.assign(new BattleUnitInfo(), fighter(id, { entityKind, skills: [TorchSkillId, SHOT] })));
  }
  runner.play();
}

/**
 * Twenty steps of 0.05 seconds make a second, so `run(0.05)` is exactly one step.
 */
const run = (seconds: number) => {
  for (let i = 0; i < seconds * 20; i++) runner.update(0.05);
};

beforeEach(() => {
  rules({ [TorchSkillId]: {}, [SHOT]: { type: SkillKind.Action } });
  runner = new Node().addComponent(BattleWorldRunner);
  strikes = [];
  ended = [];
});

test('of two hasty taps one counts; as fast as a boost allows, the figure strikes by itself', () => {
  begin(AiMode.GUIDE, TorchEntityId, 2001);
  run(1);
  runner.sendPos({ x: 1, y: 0 });
  run(0.05);
  // This tap comes one step after the first and is dropped; the expected x of 1 shows that it was
  // not kept for later either.
  runner.sendPos({ x: 2, y: 0 });
  run(1);
  expect(strikes.map(({ cmdVo }) => cmdVo?.pos.x)).toEqual([1]);
  runner.setAuto(true);
  runner.setCmdInterval(0.5);
  run(3);
  // The strike of the tap is among them. Three seconds at 0.5 give about six more, so five to
  // seven in all pass.
  expect(strikes.length).toBeGreaterThan(4);
  expect(strikes.length).toBeLessThan(8);
});

test.each([1, 2.4])('at speed %d a battle that stands still is noticed within 40 seconds', speed => {
  begin(AiMode.NORMAL, 2001, 2002); // nobody is there to attack
  runner.setSpeed(speed);
  run(19);
  expect(runner.progressing).toBe(true);
  // That makes 41 seconds in all. `ended` stays empty: a standstill shows in `progressing`, not as
  // an end of the battle.
  run(22);
  expect([runner.progressing, ended]).toEqual([false, []]);
});

test("while the server's rounds are played, only the deaths that they tell of count here", () => {
  begin(AiMode.SCRIPT, 1001, TorchEntityId, 2001, 2002);
  const told = { entityId: 2001, effect: { life: 0 } } as BattleRes;
  // The result says life 0, yet in this mode it kills nobody; `syncDeath` with the same result
  // does. The strike then goes to 2002, as 2001 is dead by now.
  runner.pushResult(told);
  expect(runner.fought!.units.map(({ isDead }) => isDead)).toEqual([false, false, false, false]);
  runner.syncDeath(told);
  run(1);
  runner.sendPos({ x: 1, y: 0 });
  run(1);
  expect(strikes.map(({ entityId, isSham }) => [entityId, isSham])).toEqual([[2002, true]]);
});

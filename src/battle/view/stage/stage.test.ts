/*
 * Tests the battle stage on nodes without a screen: how results change units, buffs, sides and
 * deaths, who has the turn, and where units and effects go. `beforeEach` builds a HUD with a layer
 * and a `Note`, and a stage beside it. A test that needs units calls `enter` first, then applies
 * what `result` makes and compares the state of the units with the lines of the note. The last
 * tests call the helpers for places and bars directly.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { List } from '../../../core/collections/List';
import { BattleCamp } from '../../../data/BattleEnum';
import { BuffKind } from '../../../data/BuffKind';
import { engine } from '../../../engine/Engine';
import { Node } from '../../../engine/Node';
import type { ResultRecord } from '../../../net/records/BattleData';
import { Side } from '../../../ui/clips/Side';
import { BattleRes } from '../../BattleRes';
import { BattleSceneInfo } from '../../BattleSceneInfo';
import { BattleSideInfo } from '../../BattleSideInfo';
import { BattleUnitInfo } from '../../BattleUnitInfo';
import { EntityKind } from '../../BattleViewEnum';
import { readyCasterKey } from '../../clips/BlackboardSetClip';
import { rules } from '../../testing';
import { BattleLayerComponent } from '../scene/BattleLayerComponent';
import { BattleSceneComponent, type FloatText } from '../scene/BattleSceneComponent';
import { BattleStage, type ResultListener } from './BattleStage';
import { EffectAnchorType, effectAnchorPos, MoveAnchorType, moveAnchorPos, tweenBar } from './ClipPosUtil';

/** Writes down what the screen shows. */
class Note extends BattleSceneComponent {
  readonly lines: string[] = [];
  override onFloatText({ entityId, value, kind }: FloatText) {
    this.lines.push(`${entityId} ${value}${kind ? ` by ${BuffKind[kind]}` : ''}`);
  }
  override onDead(entityId: number) {
    this.lines.push(`${entityId} dies`);
  }
}

let stage: BattleStage;
let note: Note;
/**
 * `splice(0)` also empties the list, so each call gives only what has been noted since the last
 * one.
 */
const lines = () => note.lines.splice(0);

/**
 * Ids below 2000 stand on the left in camp 1, the others on the right in camp 2. An `x` of 0 means
 * the usual place of the side, -200 or 200, so no unit can be put at 0 itself. `fields` are
 * assigned last and win over the defaults.
 */
const unit = (entityId: number, fields: Partial<BattleUnitInfo> = {}, x = 0, y = 0): BattleUnitInfo => {
  const isLeft = entityId < 2000;
  const base = { life: 100, lifeMax: 100, side: isLeft ? Side.Left : Side.Right };
  const info = Object.assign(new BattleUnitInfo(), { entityId, camp: isLeft ? 1 : 2, ...base, ...fields });
  for (const place of [info.initPos, info.pos]) place.set(x || (isLeft ? -200 : 200), y);
  return info;
};

/**
 * `index` decides which of two results is newer. The record is 'battle', the same `uuid` that
 * `enter` gives the stage; with another one the stage would ignore the result. A life that isn't
 * named is 100, so a test that wants a loss has to say what is left.
 */
const result = (entityId: number, fields: Partial<ResultRecord> = {}, index = 1): BattleRes =>
  new BattleRes(
    {
      entityId,
      casterId: 0,
      skillId: 0,
      effectId: 0,
      status: 0,
      value: 0,
      life: 100,
      anger: 0,
      shield: 0,
      ...fields,
    } as ResultRecord,
    index,
    'battle',
  );

function enter(...units: BattleUnitInfo[]): void {
  const sides = [BattleCamp.Attacker, BattleCamp.Defender].map(camp =>
    // monsters with the same leader have the same id
    Object.assign(new BattleSideInfo(), { camp, posType: camp, roleId: 7 }),
  );
  stage.setData(Object.assign(new BattleSceneInfo(), { uuid: 'battle' }), sides, units);
}

beforeEach(() => {
  const hud = new Node('hud');
  const layer = hud.addComponent(BattleLayerComponent);
  layer.unitLayer = new Node('units');
  note = hud.addComponent(Note);
  const main = new Node('main');
  stage = main.addComponent(BattleStage);
  stage.hudNode = hud;
  engine.root.addChild(hud);
  engine.root.addChild(main);
  layer.registerPart(note);
});

test('a unit follows the newest result; one that comes late changes neither its life nor its death', () => {
  enter(unit(2001));
  const apply = (index: number, fields: Partial<ResultRecord>) => {
    stage.applyResult(result(2001, fields, index));
    const { life, anger, shield, isDead } = stage.getUnit(2001)!;
    return [life, anger, shield, isDead];
  };
  expect(apply(5, { value: -10, life: 90, anger: 30, shield: 8 })).toEqual([90, 30, 8, false]);
  // Index 3 is older than 5, so its life of 0 and anger of 10 are passed over. The blow is still
  // told, and the shield still goes from 8 to 4, which gives the line '2001 -4'.
  expect(apply(3, { value: -20, life: 0, anger: 10, shield: 4 })).toEqual([90, 30, 4, false]);
  // Nothing is told here: the value is 0 and the shield stays 4.
  expect(apply(4, { life: 95, shield: 4 })).toEqual([90, 30, 4, false]);
  expect(lines()).toEqual(['2001 -10', '2001 -20', '2001 -4']);
  // The shield isn't named and so falls from 4 to 0. That is why -4 follows -90 below, before the
  // death.
  expect(apply(6, { value: -90, life: 0 })).toEqual([0, 0, 0, true]);
  // The highest index so far doesn't help it, since the record is checked before anything else.
  stage.applyResult(Object.assign(result(2001, { life: 50 }, 9), { recordUuid: 'another' }));
  expect(stage.lifeOf(2001)).toBe(0);
  expect(lines()).toEqual(['2001 -90', '2001 -4', '2001 dies']);
});

test('a unit gets and loses buffs, and what they do to it is told with their names', () => {
  rules({}, { 71: { kind: BuffKind.Silence }, 72: { kind: BuffKind.Firing } });
  enter(unit(2001));
  // The position in the array becomes the `xId`: 0 for Silence, 1 for Firing.
  const buffAdd = [71, 72].map((kind, xId) => ({ kind, xId, value: 0 }));
  stage.applyResult(result(2001, { buffAdd }));
  // Removes Silence; the unit has no buff 9, which must not cost it another one. The value of the
  // result itself is 0, so only the buff's -5 is told. The life of 95 comes from the result and
  // isn't computed from the -5.
  stage.applyResult(result(2001, { buffDel: [0, 9], buffValues: [{ kind: BuffKind.Firing, value: -5 }], life: 95 }, 2));
  expect(stage.getUnit(2001)!.buffs.map(({ config }) => config!.kind)).toEqual([BuffKind.Firing]);
  expect([lines(), stage.lifeOf(2001)]).toEqual([['2001 -5 by Firing'], 95]);
});

test('of a blow that is computed here nothing happens until it has been seen', () => {
  enter(unit(2001));
  const calls: unknown[] = [];
  stage.resultListener = {
    pushResult: ({ idxID }) => calls.push(idxID),
    setWorldFlag: (id, extra) => calls.push(id, extra),
    addSkillCast() {},
    syncDeath() {},
  } satisfies ResultListener;
  // Stored under the effect id 51, where `applyResult` looks for it once a result with that effect
  // is pending.
  stage.setVar('51', '{"HitCount":3}');
  stage.applyResult(Object.assign(result(2001, { value: -10, life: 90, effectId: 51, skillId: 5 }), { pending: true }));
  // The parsed flag comes first, then the index of the result. The unit keeps its 100 and the note
  // stays empty.
  expect([calls, stage.lifeOf(2001), lines()]).toEqual([[51, { HitCount: 3 }, 1], 100, []]);
});

// The first row is limited by the share of `lifeMax`, the second by half of the life that is left.
test.each([
  [10, 20000, 6],
  [3, 20000, 1.5],
])('a sham blow takes a little of a life of %i, never all of it', (life, lifeMax, left) => {
  enter(unit(2001, { life, lifeMax }));
  stage.applyResult(Object.assign(result(2001, { value: -999 }), { isSham: true }));
  expect([stage.lifeOf(2001), lines()]).toEqual([left, ['2001 -999']]);
});

test('who has fallen doesn’t stand up when others come, only when they are revived', () => {
  enter(unit(2001), unit(2002, { active: false }));
  const seen = () => [2001, 2002].filter(id => stage.layer!.viewOf(id));
  stage.applyResult(result(2001, { value: -100, life: 0 }));
  // Bringing in 2002 must not give the fallen 2001 a view again; only `reviveUnit` below does
  // that.
  stage.activateUnit(2002);
  expect(seen()).toEqual([2002]);
  stage.reviveUnit(2001);
  expect(seen()).toEqual([2001, 2002]);
});

test('each side has the life of its heroes, also when both are led by the same monster', () => {
  // `enter` gives both sides the `roleId` 7, so sums kept by leader would run together. The torch
  // has a life of 100 too, but the left side must stay at 40 of 100. The dead 2002 adds nothing to
  // `sumHp` and still 100 to `maxHp`.
  enter(unit(1001, { life: 40 }), unit(2001), unit(2002, { life: 0 }), unit(1197, { entityKind: EntityKind.TORCH }));
  expect(stage.sides.map(({ sumHp, maxHp }) => [sumHp, maxHp])).toEqual([
    [40, 100],
    [100, 200],
  ]);
  // Nobody has the id 9: such a unit has no side, and its scale is 0.5.
  expect([stage.sideOfCamp(BattleCamp.Defender), stage.sideOf(9), stage.scaleOf(9)]).toEqual([
    Side.Right,
    Side.None,
    0.5,
  ]);
});

test('four magical units take turns; whoever is in focus stands out', () => {
  const magical = [1, 2, 3, 4].map(slot => unit(1000 + slot, { entityKind: EntityKind.MAGICAL }));
  enter(...magical);
  // With four units the turn comes round after four rounds, so 5 and 6 fall to the same units as 1
  // and 2.
  const turns = [1, 2, 5, 6].map(round => {
    stage.setRound(round);
    return magical.findIndex(({ enable }) => enable);
  });
  expect(turns).toEqual([0, 1, 0, 1]);
  stage.focusUnits(new List(1002));
  expect(magical.map(({ focus }) => focus)).toEqual([false, true, false, false]);
});

test('who strikes after another one waits for them in every round anew', () => {
  enter(unit(1001));
  // Set before the round changes; `setRound` has to forget it, or the wait of the last round would
  // count as over in the new one.
  stage.setVar(readyCasterKey, '1001');
  stage.setRound(2);
  expect(stage.getVar(readyCasterKey)).toBeUndefined();
});

test('formulas of timelines know their variables, and leave none behind', () => {
  stage.setVar('clips', 3);
  // `clips` isn't passed in, so it stands for its own name and becomes the key for `getVar`: 3 *
  // 0.5 is 1.5.
  expect(stage.evaluate('getVar(blackboard,clips)*0.5', { blackboard: stage })).toBe(1.5);
  // Without the variable the name comes back as a plain word, so the stage passed in the call
  // before has not been kept.
  expect(stage.evaluate('blackboard', {})).toBe('blackboard');
});

// ---------------------------------------------------------------------- places

const hits = (casterId: number, ...targets: number[]) =>
  new List(...targets.map(entityId => result(entityId, { casterId, skillId: 5, effectId: 51 })));

// The expected places follow from the units entered below. The middle of the targets lies between
// 200 and 100, thus at 150, and 1002 doesn't count because it is in the caster's camp. A caster
// from the left meets the smaller x first, 100, at the mean height of 0 and 40.
test.each<[string, MoveAnchorType, caster: number, targets: number[], number[] | undefined]>([
  ['in front of the targets', MoveAnchorType.FrontOfTargets, 1001, [2001], [0, 180]],
  ['the same from the right', MoveAnchorType.FrontOfTargets2, 2001, [1001], [0, -180]],
  ['the middle of the targets', MoveAnchorType.TargetsMidpoint, 1001, [2001, 2002, 1002], [150, -35]],
  ['beside the first one that it comes to', MoveAnchorType.BesideTargets, 1001, [2001, 2002], [100, 20]],
  ['without an enemy it stays', MoveAnchorType.BesideTargets, 1001, [1002], undefined],
  ['its own place', MoveAnchorType.Self, 1001, [2001], [-200, 0]],
])('a unit goes to: %s', (_, anchor, caster, targets, place) => {
  enter(unit(1001), unit(1002), unit(2001), unit(2002, {}, 100, 40));
  // Without a place both values are undefined, which is what a row with `undefined` is compared
  // with.
  const { x, y } = moveAnchorPos(stage, hits(caster, ...targets), anchor) ?? {};
  expect([x, y]).toEqual(place ?? [undefined, undefined]);
});

// For 2001 the own side is the right one, so its own point has a positive x and the enemy's a
// negative one. With caster 0 no side is known, and the middle is used even though the target is
// asked for.
test.each<[string, EffectAnchorType, caster: number, targets: number[], number[] | undefined]>([
  ['at the target', EffectAnchorType.Target, 1001, [2001], [200, 0]],
  ['nowhere without an enemy', EffectAnchorType.Target, 1001, [1001], undefined],
  ['at a point of the own side', EffectAnchorType.OwnAnchor1, 2001, [1001], [113, -62]],
  ['at one of the other side', EffectAnchorType.EnemyAnchor2, 2001, [1001], [-211, -62]],
  ['without a caster, in the middle', EffectAnchorType.Target, 0, [2001], [0, -35]],
])('an effect is shown %s', (_, anchor, caster, targets, place) => {
  enter(unit(1001), unit(2001));
  const { x, y } = effectAnchorPos(stage, hits(caster, ...targets), anchor) ?? {};
  expect([x, y]).toEqual(place ?? [undefined, undefined]);
});

test('a bar loses at once and gains slowly; one that is right already keeps its tween', () => {
  const [bar, trail] = [new Node('bar'), new Node('trail')];
  bar.width = trail.width = 50;
  // The clock stands still in this test, so the widths below are those set at once: the bar is at
  // 20 already, and the trail still has its 50.
  const loss = tweenBar(bar, trail, 20)!;
  expect([bar.width, trail.width]).toEqual([20, 50]);
  const stop = vi.spyOn(loss, 'stop');
  // For a gain the trail jumps to the bar's 20 and the bar is left to grow. The old tween has to
  // stop, or it would go on moving the trail.
  tweenBar(bar, trail, 30, loss);
  expect([bar.width, trail.width, stop.mock.calls.length]).toEqual([20, 20, 1]);
  bar.width = trail.width = 30;
  // Widths are compared in hundredths: 30.001 and 30 both round to 3000, so no new tween starts.
  expect(tweenBar(bar, trail, 30.001, loss)).toBe(loss);
});

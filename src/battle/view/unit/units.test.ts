/*
 * Drives a `HeroUnitView`, its buff effects and its head bar on the headless engine, and checks
 * what would be seen. Before each test a unit with 100 of 100 life is built under the engine's
 * root. Tests then alter the shared `info` through `change`, let time pass with `clock.advance`,
 * and read opacity, widths, child counts and actions from the nodes.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { fill } from '../../../core/tables/testing';
import { SkillKind } from '../../../data/BattleEnum';
import { BuffKind } from '../../../data/BuffKind';
import { BuffTable } from '../../../data/tables/BuffTable';
import { engine } from '../../../engine/Engine';
import { clock } from '../../../engine/headless/drivers';
import { Node } from '../../../engine/Node';
import { HeroTable } from '../../../hero/HeroTable';
import { Side } from '../../../ui/clips/Side';
import { SpineModelComponent } from '../../../ui/common/model/SpineModelComponent';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { BattleUnitInfo } from '../../BattleUnitInfo';
import { PerformerExitType, ViewUpdateFlag } from '../../BattleViewEnum';
import { BuffViewInfo } from '../../BuffViewInfo';
import { rules } from '../../testing';
import { BattleResPath } from '../BattleResPath';
import { EffectPool } from '../stage/EffectPool';
import { BoneFollower } from './BoneFollower';
import { UnitBuffFx } from './buffs/UnitBuffFx';
import { HeroUnitView } from './HeroUnitView';
import { ModelUnitView } from './ModelUnitView';
import { UnitHeadBar } from './UnitHeadBar';

/**
 * Makes a named node under a parent, so that components find a place in the tree.
 */
const below = (parent: Node, name: string) => {
  const node = new Node(name);
  parent.addChild(node);
  return node;
};

let view: HeroUnitView;
let fx: UnitBuffFx;
let bar: UnitHeadBar;
let info: BattleUnitInfo;
beforeEach(() => {
  const node = below(engine.root, 'unit');
  view = node.addComponent(HeroUnitView);
  fx = node.addComponent(UnitBuffFx);
  // Assigned in the order of the names: top, body, feet, model. `shown` further down reads three
  // of these in another order.
  [fx.topNode, fx.bodyNode, fx.groundNode, fx.modelNode] = ['top', 'body', 'feet', 'model'].map(name =>
    below(node, name),
  );
  view.buffFx = fx;
  bar = below(engine.root, 'bar').addComponent(UnitHeadBar);
  for (const line of [
    'bars',
    'hpLine',
    'hpLineRight',
    'hpBg',
    'shieldLine',
    'angerLine',
    'angerBg',
    'angerFull',
  ] as const)
    bar[line] = below(bar.node, line);
  view.bar = bar;
  // On the right side, which is why the bar tests read `hpLineRight` and expect `hpLine` to be
  // switched off.
  info = Object.assign(new BattleUnitInfo(), { entityId: 2001, side: Side.Right, life: 100, lifeMax: 100 });
  view.setData(info);
});

/**
 * Writes into the same `info` that the view already has, so fields from earlier calls stay. All
 * flags are set so that every part of the view is told to refresh.
 */
const change = (fields: Partial<BattleUnitInfo>) => {
  Object.assign(info, fields, { updateFlags: ViewUpdateFlag.ALL });
  view.setData(info);
};

test.each([
  [0, 'cloud_grey'],
  [6, 'burst_gold'],
])('one of rarity %i comes in a %s, which is gone soon even if it can’t be shown', (rarity, effect) => {
  // Only `rarity` is given; the cast lets this stub pass for a whole row.
  vi.spyOn(HeroTable, 'get').mockReturnValue({ rarity } as never);
  const arrival = (view.appearFront = below(view.node, 'arrival').addComponent(SpinePlayer));
  view.appearRun();
  expect(arrival.source).toBe(BattleResPath.spine(effect));
  // No animation ever reports its end here, so the emptied source must come from elapsed time.
  clock.advance(5.1);
  expect(arrival.source).toBe('');
});

test('who has acted in haste stands as calmly as all others afterwards', () => {
  const model = (view.model = view.node.addComponent(SpineModelComponent));
  const act = vi.spyOn(model, 'playActionOnce').mockReturnValue(undefined);
  const calm = () => {
    // Sets the playing speed again, as the battle may do at any moment, to see which factor of its
    // own the unit still applies.
    view.setSpeed(1.2);
    return model.timeScale;
  };
  view.tigger('jineng', 3);
  // The speed of 1.2 times the haste of 3.
  expect(calm()).toBeCloseTo(3.6);
  // The second argument of `playActionOnce` is the callback for the action's end. As the spy
  // replaces the method, the test has to call it itself.
  act.mock.lastCall![1]!(); // it is over
  expect([model.timeScale, calm()]).toEqual([1.2, 1.2]);
  // Haste again, but this time `reset` ends it, without the callback.
  view.tigger('jineng', 3);
  view.reset();
  expect(calm()).toBe(1.2);
});

test('a companion that acts while nobody watches does so when somebody comes', () => {
  const companion = below(engine.root, 'companion').addComponent(ModelUnitView);
  const model = (companion.model = companion.node.addComponent(SpineModelComponent));
  info.pos.set(280, -400);
  // Silent before it gets its data, so it has not been visible yet.
  companion.silent = true;
  companion.setData(info);
  companion.tigger('gongji');
  // The action is held back: the node is transparent and the model still stands in `daiji`.
  expect([companion.node.opacity, model.action]).toEqual([0, 'daiji']);
  companion.silent = false;
  expect([companion.node.opacity, companion.node.x, model.action]).toEqual([255, 280, 'gongji']);
});

// ---------------------------------------------------------------------- deaths

test.each<[string, PerformerExitType, lies: number, seconds: number, opacity: number]>([
  ['falls, and fades', PerformerExitType.Normal, 0.4, 1.1, 0],
  ['falls, and is gone', PerformerExitType.Crystal, 0.4, 0.6, 0],
  ['lies for a while first', PerformerExitType.Fade, 0.9, 1.1, 0],
  ['only falls', PerformerExitType.Vanish, 0, 0, 255],
])('a unit that dies %s; revived, it is there again', (_, exitWay, lies, seconds, opacity) => {
  change({ life: 0, isDead: true, exitWay });
  view.die();
  clock.advance(lies);
  // Just before the end it must still be fully visible. `deathDone` is false there except for
  // Vanish, whose `seconds` of 0 mean that it is done at once, with its body still seen.
  expect([view.node.opacity, view.deathDone]).toEqual([255, !seconds]);
  // For Fade this goes from 0.9 to 1.1 and so across its fall time of 1; Normal needs its fall
  // plus 0.5 seconds of fading.
  clock.advance(seconds - lies);
  expect([view.node.opacity, view.deathDone]).toEqual([opacity, true]);
  // Life comes back in two updates: first the unit is no longer dead but still has 0 life, then it
  // gets 50 with only the `UI_INFO` flag. It must be visible after both.
  change({ life: 0, isDead: false });
  Object.assign(info, { life: 50, updateFlags: ViewUpdateFlag.UI_INFO });
  view.setData(info);
  expect([view.node.opacity, bar.node.opacity]).toEqual([255, 255]);
});

test.each([0, 0.5, 0.99])(
  'one that is knocked off the field (%d) keeps within its sides, and comes again as it was',
  chance => {
    vi.spyOn(Math, 'random').mockReturnValue(chance);
    // A scale other than 1 shows whether the flight multiplies the unit's own scale and later
    // restores it.
    view.node.setScale(0.9);
    change({ isDead: true, exitWay: PerformerExitType.FlyExit });
    view.node.setPosition(300, 200);
    view.die();
    let widest = 0;
    // At most 300 frames, or 5 seconds, so that a flight that never ends fails the test instead of
    // hanging it.
    for (let i = 0; i < 300 && !view.deathDone; i++) {
      clock.advance(1 / 60);
      widest = Math.max(widest, Math.abs(view.node.x));
    }
    const { width, height } = engine.screen.visible;
    expect([view.deathDone, view.node.opacity, Math.abs(view.node.y) > height / 2]).toEqual([true, 0, true]);
    // It turns back only after it has crossed a side, so one step beyond is allowed: 1300 units
    // per second make about 22 in a sixtieth.
    expect(widest).toBeLessThan(width / 2 + 30);
    // Divided by the starting scale of 0.9: about 0.6 when it left at the top, 1.4 at the bottom.
    expect(view.node.scaleX / 0.9).toBeCloseTo(view.node.y > 0 ? 0.6 : 1.4, 1);
    change({ isDead: false });
    expect([view.node.angle, view.node.scaleX, view.node.opacity]).toEqual([0, 0.9, 255]);
  },
);

test('whoever may rise again stays where they fell, with a mark in place of the life bar', () => {
  // Makes buff 71 one of the `Egg` kind, which keeps the body on the field.
  rules({}, { 71: { kind: BuffKind.Egg } });
  change({ life: 0, isDead: true, buffs: [new BuffViewInfo({ kind: 71 })] });
  view.die();
  clock.advance(2);
  // Another update without new fields must neither hide the body nor bring the bars back.
  change({});
  // The death counts as done although the body is still seen, and a single buff of kind 10000
  // stands where 71 was.
  expect([view.deathDone, view.node.opacity, info.buffs.map(({ kind }) => kind)]).toEqual([true, 255, [10000]]);
  expect([bar.node.opacity, bar.bars!.active]).toEqual([255, false]);
  change({ life: 50, isDead: false });
  expect([bar.node.opacity, bar.bars!.active]).toEqual([255, true]);
});

// ---------------------------------------------------------------------- buffs

const [BURNING, BURNING_TOO, HIDDEN, DAZED] = [71, 72, 73, 74];
/**
 * Fills the table anew and gives the unit these buffs, with their places in the list as `xId`. The
 * cells of `row` go by position, so their order must match the table's columns.
 */
function buffs(...ids: number[]): void {
  const row = (id: number, kind: BuffKind, mount: number, effect: string, models = '') => [
    id,
    kind,
    1000,
    0,
    2,
    0,
    0,
    0,
    '',
    mount,
    0,
    '',
    '',
    effect && 'flame',
    effect,
    models,
  ];
  fill(
    BuffTable,
    row(BURNING, BuffKind.Firing, 2, 'fire', '[[9,"ownFire"]]'),
    row(BURNING_TOO, BuffKind.Firing, 2, 'fire'),
    row(HIDDEN, BuffKind.Stealth, 3, ''),
    row(DAZED, BuffKind.Benumb, 0, 'stars'),
  );
  change({ buffs: ids.map((kind, xId) => new BuffViewInfo({ kind, xId })) });
}
/**
 * Counts effects in the order ground, top, body.
 */
const shown = () => [fx.groundNode!, fx.topNode!, fx.bodyNode!].map(node => node.children.length);

test('what buffs do to a unit is seen on it, once for each kind, for as long as they last', () => {
  const take = vi.spyOn(EffectPool.Ins, 'get');
  buffs(BURNING, BURNING_TOO, HIDDEN, DAZED);
  // Four buffs make two effects: both burning ones share one on the ground, and the daze has its
  // own at the top. Stealth adds none but lowers the model's opacity to 153, which is 0.6 of 255.
  expect([shown(), fx.modelNode!.opacity]).toEqual([[1, 1, 0], 153]);
  // The buff that showed the fire first is gone, but the other of its kind keeps it burning.
  buffs(BURNING_TOO);
  expect([shown(), fx.modelNode!.opacity]).toEqual([[1, 0, 0], 255]);
  // Model 9 has an entry of its own in the row of `BURNING`, so the next call must fetch
  // `ownFire`.
  info.modelId = 9;
  buffs(BURNING);
  // Three fetches in all: the second `buffs` call took nothing from the pool, as its fire was
  // already there.
  expect(take.mock.calls.map(([path]) => path.slice(path.lastIndexOf('/') + 1))).toEqual(['fire', 'stars', 'ownFire']);
  view.clear();
  expect(shown()).toEqual([0, 0, 0]);
});

// ---------------------------------------------------------------------- bars

test.each<[string, Partial<BattleUnitInfo>, widths: number[], isFull: boolean]>([
  ['a shield is never longer than the life', { life: 50, shield: 900 }, [39, 78, 0], false],
  ['a unit that can cast its skill shines', { anger: 100, angerMax: 100, code: 1, skills: [6] }, [78, 0, 78], true],
  ['one that has no use for anger shows none', { anger: 100, angerMax: 100, code: 1, skills: [5] }, [78, 0, 0], false],
])('%s', (_, fields, widths, isFull) => {
  // Skill 6 is an action that anger can pay for; skill 5 has no type, so its owner's anger stays
  // hidden.
  rules({ 5: {}, 6: { type: SkillKind.Action } });
  bar.reset();
  change(fields);
  const { hpLineRight, shieldLine, angerLine, angerFull } = bar;
  // A full line is 78 wide: 50 of 100 life gives 39, and a shield of 900 stops at 78.
  expect([hpLineRight, shieldLine, angerLine].map(line => line!.width)).toEqual(widths);
  expect([angerFull!.active, bar.hpLine!.active]).toEqual([isFull, false]);
});

test('while nobody watches a bar changes at once, and what it then says is seen later', () => {
  rules({ 6: { type: SkillKind.Action } });
  view.silent = true;
  change({ life: 50, anger: 100, angerMax: 100, code: 1, skills: [6] });
  // The width is right without any time passing, while the shine waits until somebody watches.
  expect([bar.hpBg!.width, bar.angerFull!.active]).toEqual([39, false]);
  view.silent = false;
  expect([bar.node.opacity, bar.angerFull!.active]).toEqual([255, true]);
  change({ life: 0 });
  // Seen by somebody, the background doesn't jump: right after the loss it still has its old
  // width.
  expect(bar.hpBg!.width).toBe(39);
});

test('what hangs on a bone goes with it, until the bone is switched off', () => {
  const hand = below(view.node, 'hand');
  const follower = below(engine.root, 'holder').addComponent(BoneFollower);
  follower.follower = below(follower.node, 'sword');
  follower.spine = { boneNode: () => hand } as never;
  const place = (x: number) => {
    hand.x = x;
    clock.advance(0.1);
    return follower.follower!.x;
  };
  view.node.setScale(2);
  // The hand is inside a node scaled by 2 and the sword is not, so 10 and 20 become 20 and 40.
  expect([place(10), place(20)]).toEqual([20, 40]);
  hand.active = false;
  // Following would give 180; it stays at the last place instead.
  expect(place(90)).toBe(40);
});

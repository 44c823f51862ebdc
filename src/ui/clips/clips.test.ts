import { beforeEach, expect, test } from 'vitest';
import { RegisterClass } from '../../core/base/RegisterClass';
import { List } from '../../core/collections/List';
import { ActionStateType } from '../../core/enums/ActionStateType';
import { PosPool } from '../../core/pool/PosPool';
import { type PointLike, Vec3 } from '../../engine/math';
import { Node } from '../../engine/Node';
import type { ActionNode } from './ActionNode';
import { BuffClip } from './BuffClip';
import { battlePort } from './battlePort';
import type { ClipResult } from './ClipResult';
import { DecoratorClip } from './DecoratorClip';
import { DelayClip, DelayClipData } from './DelayClip';
import type { ClipDataNode } from './data/ClipDataNode';
import { CompositeClipData } from './data/CompositeClipData';
import { DecoratorClipData } from './data/DecoratorClipData';
import { ResourceClipData } from './data/ResourceClipData';
import { TimelineClipData } from './data/TimelineClipData';
import { EffectPlayer } from './EffectPlayer';
import { GameLogicComponent } from './GameLogicComponent';
import { InstantAction } from './InstantAction';
import { MoveToClip } from './MoveToClip';
import { actionCounterKey, ResetValueClip, ResetValueClipData } from './ResetValueClip';
import { Side } from './Side';
import { SucceedClip, SucceedClipData } from './SucceedClip';
import { TimelineClip } from './TimelineClip';
import { UnitFacingClip, UnitFacingClipData } from './UnitFacingClip';
import { EmptyDecoratorData, UntilSuccessClip } from './UntilSuccessClip';

/** Notes what the clips ask of it. Unit 1 stands on the left, unit 2 on the right; others are unknown. */
class TestStage extends GameLogicComponent {
  calls: string[] = [];
  override initPosOf(id: number) {
    return id < 3 ? PosPool.Ins.implXYZ(id * 100, 0, 0) : undefined;
  }
  override sideOf(id: number) {
    return [Side.None, Side.Left, Side.Right][id] ?? Side.None;
  }
  override setPos(id: number, { x, y }: PointLike) {
    this.calls.push(`${id} at ${Math.round(x)},${y}`);
  }
  override setFacing(id: number, facing: number) {
    this.calls.push(`${id} faces ${facing}`);
  }
  override releaseValue(id: number) {
    this.calls.push(`${id} released`);
  }
  override focusUnits(ids: List<number>) {
    this.calls.push(`focus on ${ids.length}`);
  }
}

const result = (fields: Partial<ClipResult>) => ({ casterId: 0, skillId: 0, ...fields }) as ClipResult;
const timed = (Duration: number) => Object.assign(new DelayClipData(), { Duration });

let stage: TestStage;
beforeEach(() => {
  stage = new Node('stage').addComponent(TestStage);
});

function played<C extends ActionNode>(clip: C, data: C['data'], target?: ClipResult): C {
  clip.init(data, target);
  clip.owner = stage;
  clip.play();
  return clip;
}

// ---------------------------------------------------------------------- data

test('a data tree is searched depth first, but not below the child of a decorator, and names every path', () => {
  const effect = (EffectPath: string) => Object.assign(new ResourceClipData(), { EffectPath });
  const composite = (...children: ClipDataNode[]) =>
    Object.assign(new CompositeClipData(), { Childs: new List(...children) });
  const decorator = Object.assign(new DecoratorClipData(), { Child: composite(effect('b'), effect('a')) });
  const tree = composite(decorator, composite(), effect(''), effect('a'));
  const paths: string[] = [];
  tree.collectResources(paths);
  expect(paths).toEqual(['b', 'a', 'a'].map(battlePort.fullPath));
  expect(tree.find('ResourceClipData')).toBe(tree.Childs![2]);
  expect(decorator.find('CompositeClipData')).toBe(decorator.Child);
  expect(decorator.find('ResourceClipData')).toBeUndefined();
});

// ---------------------------------------------------------------------- time

test('a clip ends with the tick that exceeds its time', () => {
  const clip = played(new DelayClip(), timed(0.5));
  clip.tick(0.5);
  expect([clip.isDone, clip.duration()]).toEqual([false, 0.5]);
  clip.tick(0.01);
  expect([clip.isDone, clip.result]).toEqual([true, true]);
  clip.init(timed(0));
  expect([clip.status, clip.result]).toEqual([ActionStateType.Idle, false]);
});

test('a pause keeps the time; what is over neither plays nor ends again', () => {
  const log: string[] = [];
  class Bell extends TimelineClip {
    protected onPlay() {
      log.push('play');
    }
    override finish() {
      log.push('finish');
      super.finish();
    }
  }
  const clip = played(new Bell(), timed(1));
  clip.tick(0.6);
  clip.pause();
  clip.tick(9);
  clip.play();
  clip.tick(0.5);
  clip.pause();
  clip.play();
  clip.stop();
  expect(log).toEqual(['play', 'play', 'finish']);
});

test('a check is asked when it begins and once more, and a late stop does not change the answer', () => {
  const asked: number[] = [];
  class Check extends InstantAction {
    protected execute(dt: number) {
      asked.push(dt);
      return asked.length === 2;
    }
  }
  const check = new Check();
  check.tick(1);
  check.play();
  check.play();
  expect([check.isDone, check.result]).toEqual([false, false]);
  check.tick(0.1);
  check.tick(0.1);
  check.stop();
  expect([check.isDone, check.result, asked]).toEqual([true, true, [0, 0.1]]);
});

// ---------------------------------------------------------------------- targets and pool

test('a clip takes no results of another skill', () => {
  const clip = new DelayClip();
  const skills = () =>
    clip
      .getTargets()!
      .map(({ skillId }) => skillId)
      .toArray();
  clip.addTargets(new List(result({ skillId: 0 }), result({ skillId: 5 })));
  clip.addTargets(new List(result({ skillId: 7 })));
  clip.addTargets(new List(result({ skillId: 0 })));
  expect(skills()).toEqual([0, 5, 0]);
  clip.recover();
  expect([clip.isDone, clip.result, clip.getTargets()]).toEqual([true, true, undefined]);
});

@RegisterClass('Glow')
class Glow extends BuffClip {
  protected onPlay() {}
}

test('effects are removed from the stage by id, and a reused clip knows none of them', () => {
  const removed: number[] = [];
  stage.fxLayer = { addEffect() {}, setEffectPos() {}, setEffectAngle() {}, removeEffect: id => void removed.push(id) };
  const [a, b, c] = [new EffectPlayer(), new EffectPlayer(), new EffectPlayer()];
  const clip = played(new Glow(), timed(1));
  for (const effect of [a, b]) clip.addEffect(effect);
  clip.removeEffect(a.id);
  clip.removeEffect(c.id);
  clip.removeAllEffects();
  expect(removed).toEqual([a.id, c.id, b.id]);
  clip.addEffect(c);
  clip.recover();
  played(clip, timed(1)).removeAllEffects();
  expect(removed).toHaveLength(3);
});

// ---------------------------------------------------------------------- decorators

test('a decorator plays the clip made from its data and ends with its answer', () => {
  const data = Object.assign(new DecoratorClipData(), { Child: timed(0.5) });
  const clip = played(new DecoratorClip(), data, result({ casterId: 1 }));
  const child = clip.find('DelayClip')!;
  expect([child.owner, child.firstCaster, clip.duration()]).toEqual([stage, 1, 0.5]);
  clip.tick(0.4);
  expect(clip.isDone).toBe(false);
  clip.tick(0.4);
  expect([clip.isDone, clip.result]).toEqual([true, true]);
  const empty = played(new DecoratorClip(), new DecoratorClipData());
  expect([empty.isDone, empty.result]).toEqual([true, false]);
});

test('a clip that waits for success only ticks its child, again and again', () => {
  class Third extends InstantAction {
    asked = 0;
    protected execute() {
      return ++this.asked === 3;
    }
  }
  const child = new Third();
  const clip = new UntilSuccessClip();
  clip.init(new EmptyDecoratorData());
  clip.addChild(child);
  clip.play();
  for (const isDone of [false, false, true]) {
    clip.tick(0.1);
    expect(clip.isDone).toBe(isDone);
  }
  expect(clip.result).toBe(true);
  const skipped = played(new SucceedClip(), new SucceedClipData());
  expect([skipped.isDone, skipped.result]).toEqual([true, true]);
});

// ---------------------------------------------------------------------- units

@RegisterClass('WalkClip')
class WalkClip extends MoveToClip {
  constructor(
    private readonly unit: number,
    private readonly speed: number,
  ) {
    super();
  }
  protected onPlay() {
    this.startMove(this.unit, new Vec3(160, 0), this.speed);
  }
}

test.each<[string, number, number, string[]]>([
  ['a unit walks from its place and arrives', 1, 50, ['1 at 125,0', '1 at 150,0', '1 at 160,0']],
  ['one that never arrives is put there after 5 s', 1, 0, [...Array(11).fill('1 at 100,0'), '1 at 160,0']],
  ['one without a place goes nowhere', 7, 50, []],
  ['nobody goes nowhere', 0, 50, []],
])('%s', (_, unit, speed, log) => {
  const clip = played(new WalkClip(unit, speed), new TimelineClipData());
  for (let i = 0; i < 20; i++) clip.tick(0.5);
  clip.recover();
  expect([stage.calls, clip.isDone]).toEqual([log, true]);
});

test('the caster turns towards the other side, whichever its own is', () => {
  const data = Object.assign(new UnitFacingClipData(), { facing: 1 });
  for (const casterId of [1, 2, 0]) played(new UnitFacingClip(), data, result({ casterId }));
  expect(stage.calls).toEqual(['1 faces 1', '2 faces -1']);
});

test('after a turn nobody is dimmed, and the unit begins its actions anew', () => {
  stage.setVar(actionCounterKey(2), '1');
  played(new ResetValueClip(), Object.assign(new ResetValueClipData(), { value: 2 }));
  expect([stage.calls, stage.getVar(actionCounterKey(2))]).toEqual([['2 released', 'focus on 0'], '']);
});

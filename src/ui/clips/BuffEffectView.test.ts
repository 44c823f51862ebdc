import { beforeEach, expect, test, vi } from 'vitest';
import { RegisterClass } from '../../core/base/RegisterClass';
import { PosPool } from '../../core/pool/PosPool';
import type { PointLike } from '../../engine/math';
import { Vec3 } from '../../engine/math';
import { Node } from '../../engine/Node';
import { BuffEffectView } from './BuffEffectView';
import { battlePort } from './battlePort';
import type { ClipResult } from './ClipResult';
import { HitEffectData } from './data/HitEffectData';
import type { EffectPlayer } from './EffectPlayer';
import { GameLogicComponent } from './GameLogicComponent';
import { Side } from './Side';

@RegisterClass('TestHitData')
class TestHitData extends HitEffectData {}

/** Unit 1 stands at -100 on the left, unit 2 at 100 on the right, both half as large as they might be. */
class TestStage extends GameLogicComponent {
  results: unknown[] = [];
  sounds: string[] = [];
  x: Record<number, number> = { 1: -100, 2: 100 };
  dead = new Set<number>();
  override get uuid() {
    return 'battle';
  }
  override posOf(id: number) {
    return PosPool.Ins.implXYZ(this.x[id]!, 0, 0);
  }
  override initPosOf(id: number) {
    return PosPool.Ins.implXYZ(id === 1 ? -100 : 100, 0, 0);
  }
  override setPos(id: number, { x }: PointLike) {
    this.x[id] = x;
  }
  override sideOf(id: number) {
    return id === 1 ? Side.Left : Side.Right;
  }
  override scaleOf() {
    return 0.5;
  }
  override lifeOf(id: number) {
    return this.dead.has(id) ? 0 : 100;
  }
  override applyResult({ effect }: ClipResult) {
    this.results.push(effect!.buffAdd ? [effect!.value, effect!.buffAdd] : effect!.value);
  }
  override playSound(name: string) {
    this.sounds.push(name);
  }
}

function hit(entityId: number, fields: Partial<ClipResult> = {}): ClipResult {
  const effect = { value: -100, buffAdd: 'burn' };
  return {
    casterId: 3,
    entityId,
    skillId: 5,
    effectId: 51,
    recordUuid: 'battle',
    pending: false,
    effect,
    clone: () => hit(entityId, { effect: { ...effect } }),
    ...fields,
  };
}

let stage: TestStage;
let effects: EffectPlayer[];
beforeEach(() => {
  effects = [];
  stage = new Node('stage').addComponent(TestStage);
  stage.fxLayer = {
    addEffect: effect => void effects.push(effect),
    removeEffect() {},
    setEffectPos() {},
    setEffectAngle() {},
  };
});

function play(fields: Partial<HitEffectData>, ...targets: ClipResult[]) {
  const clip = new BuffEffectView();
  clip.init(Object.assign(new TestHitData(), fields));
  for (const target of targets) clip.addTarget(target);
  clip.owner = stage;
  clip.play();
  return clip;
}

/** Ticks of 0.1 s until the clip is over. */
function ticksOf(clip: BuffEffectView): number {
  let ticks = 0;
  for (; !clip.isDone && ticks < 200; ticks++) clip.tick(0.1);
  return ticks;
}

test('each target shows the effect, mirrored with its side', () => {
  const [own, second] = [hit(1), hit(2)];
  play({ EffectPath: 'fire', EffectOffset: new Vec3(20, 40), Scale: 2, Sound: 'bang' }, own, second, hit(0));
  expect(
    effects.map(({ position: { x, y }, facing, scale, pendingPath }) => [x, y, facing, scale, pendingPath]),
  ).toEqual([
    [-90, 20, 1, 2, battlePort.fullPath('fire')],
    [90, 20, -1, 2, battlePort.fullPath('fire')],
  ]);
  expect(stage.sounds).toEqual(['bang']);
  play({ EffectPath: battlePort.fullPath('fire'), Sound: 'bang' }, hit(1, { effectId: 0 }));
  expect([effects.length, stage.sounds.length]).toEqual([2, 1]);
});

test('an effect for a whole side shows once in its middle', () => {
  const anchor = vi.spyOn(battlePort, 'sideAnchor').mockImplementation(side => ({ x: side * 100, y: -60 }));
  play({ EffectPath: 'fire', IsAoe: true, EffectOffset: new Vec3(5) }, hit(0), hit(2), hit(1));
  anchor.mockRestore();
  expect(effects.map(({ position, facing }) => [position.x, position.y, facing])).toEqual([[205, -60, -1]]);
});

test.each<[string, Partial<HitEffectData>, Partial<ClipResult>, number, unknown[]]>([
  ['without a hit nothing happens', {}, {}, 1, []],
  ['one hit comes after its delay', { HasHit: true, HitDelay: 0.25 }, {}, 4, [[-100, 'burn']]],
  [
    'several hits share the damage; buffs come with the last',
    { HasHit: true, IsMultiHit: true, HitCount: 3, HitInterval: 0.15 },
    {},
    5,
    [-34, -34, [-34, 'burn']],
  ],
  [
    'a result that the battle waits for comes whole',
    { HasHit: true, IsMultiHit: true, HitCount: 3, HitInterval: 0.15 },
    { pending: true },
    5,
    [[-100, 'burn']],
  ],
])('%s', (_, data, result, ticks, results) => {
  expect([ticksOf(play(data, hit(2, result))), stage.results]).toEqual([ticks, results]);
});

test('the waiting battle finds how to split a result, as the first clip left it', () => {
  const data = { HasHit: true, IsMultiHit: true, HitCount: 3, HitInterval: 0.4 };
  ticksOf(play(data, hit(2, { pending: true })));
  ticksOf(play({ ...data, HitCount: 5 }, hit(2, { pending: true })));
  expect(JSON.parse(stage.getVar('51')!)).toEqual({ HitCount: 3, TriggerInterval: 0.4 });
});

test('targets fly back and are in their places when the clip ends; the dead stay where they fell', () => {
  const data = {
    HasHit: true,
    HitBack: true,
    BackDistance: 80,
    BackOutTime: 0.2,
    BackHoldTime: 0.2,
    BackReturnTime: 0.25,
  };
  const clip = play(data, hit(1), hit(2));
  for (let i = 0; i < 4; i++) clip.tick(0.1);
  expect(stage.x).toEqual({ 1: -180, 2: 180 });
  stage.dead.add(2);
  ticksOf(clip);
  expect(stage.x).toEqual({ 1: -100, 2: 180 });
});

test('nobody is away for more than 5 s', () => {
  const clip = play({ HasHit: true, HitBack: true, BackDistance: 80, BackHoldTime: 60 }, hit(1));
  for (let i = 0; i < 52; i++) clip.tick(0.1);
  expect(stage.x[1]).toBe(-100);
});

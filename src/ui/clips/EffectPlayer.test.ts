import { beforeEach, expect, test } from 'vitest';
import { EffectDepthType } from '../../core/enums/EffectDepthType';
import { PoolMgr } from '../../core/pool/PoolMgr';
import { ResMgr } from '../../core/res/ResMgr';
import { Prefab } from '../../engine/assets/Prefab';
import { registerPrefabs } from '../../engine/assets/prefabSource';
import { SkeletonData } from '../../engine/assets/SkeletonData';
import { ParticleSystem } from '../../engine/components/ParticleSystem';
import { Skeleton } from '../../engine/components/Skeleton';
import { engine } from '../../engine/Engine';
import { clock, files } from '../../engine/headless/drivers';
import { Node } from '../../engine/Node';
import { asset, comp, node } from '../../engine/prefab';
import { EffectGroup } from './EffectGroup';
import { EffectLifeTime } from './EffectLifeTime';
import { EffectPlayer } from './EffectPlayer';
import { TimedEffectEvent, TimedParticleEffect } from './TimedParticleEffect';
import { TimedParticleEffect3D } from './TimedParticleEffect3D';

const still = { bones: { root: { translate: [{ x: 0 }, { time: 0.5, x: 1 }] } } };
registerPrefabs({
  Slash: {
    default: node(
      'Slash',
      { scale: 2 },
      comp(Skeleton, { data: asset(SkeletonData, 'slash'), defaultAnimation: 'idle' }),
    ),
  },
  Smoke: {
    default: node(
      'Smoke',
      comp(EffectLifeTime, { time: 3 }),
      comp(TimedParticleEffect, { life: 2 }),
      node('puffs', comp(ParticleSystem, { rate: 20, life: 1, speed: 50 })),
    ),
  },
});

let player: EffectPlayer;
beforeEach(() => {
  files.add({
    'slash.json': { skeleton: { spine: '4.3.0' }, bones: [{ name: 'root' }], animations: { idle: still, hit: still } },
    'slash.atlas': '\nslash.png\nsize: 8, 8\n',
    'slash.png': { width: 8, height: 8 },
  });
  player = PoolMgr.Ins.impl(EffectPlayer);
  engine.root.addChild(player.root);
});

const skeleton = () => player.root.getComponentsInChildren(Skeleton)[0];

test('what is set before the prefab comes holds for it', () => {
  player.init('res/effect/Slash');
  player.animation = 'hit';
  player.flipX = true;
  player.facing = EffectDepthType.Back;
  player.scale = 3;
  player.speedFactor = 2;
  player.setSpeed(1.5);
  clock.advance(0.1);
  const picture = player.root.children[0]!;
  expect([player.root.scaleX, player.root.scaleY, picture.scaleX, picture.scaleY]).toEqual([-3, 3, -2, 2]);
  expect([skeleton()!.current()?.name, skeleton()!.timeScale]).toEqual(['hit', 3]);
  player.flipX = false;
  expect(picture.scaleX).toBe(2);
});

test('it lives until its animation ends, a loop goes on', () => {
  player.init('res/effect/Slash');
  clock.advance(0.1);
  expect([skeleton()!.current()?.name, player.remainingLife]).toEqual(['idle', 5]);
  clock.advance(0.6);
  expect(player.remainingLife).toBe(0);
  player.isLoop = true;
  player.replay();
  clock.advance(0.6);
  expect(player.remainingLife).toBe(5);
});

test('particles begin anew each time, go with the speed, and end with their time', () => {
  player.init('res/effect/Smoke');
  player.scale = 2;
  clock.advance(0.5);
  const smoke = player.root.getComponentsInChildren(TimedParticleEffect)[0]!;
  const puffs = player.root.getComponentsInChildren(ParticleSystem)[0]!;
  const ends: number[] = [];
  smoke.on(TimedEffectEvent.End, () => ends.push(1), ends);
  expect([puffs.particles.length > 5, smoke.scale, player.remainingLife]).toEqual([true, 2, 3]);
  player.replay();
  expect(puffs.particles.length).toBe(0);
  const speeds = [2, 0, 4, 1].map(speed => {
    player.setSpeed(speed);
    return [puffs.life, puffs.speed, puffs.rate];
  });
  expect(speeds).toEqual([
    [0.5, 100, 40],
    [0.5, 100, 40],
    [0.25, 200, 80],
    [1, 50, 20],
  ]);
  clock.advance(1.9);
  expect([smoke.node.active, ends]).toEqual([true, []]);
  clock.advance(0.2);
  expect([smoke.node.active, ends]).toEqual([false, [1]]);
  player.replay();
  expect([smoke.node.active, smoke.enabled]).toEqual([true, true]);
});

test('particles that come while their scene is hidden have its speed, too', () => {
  player.root.active = false;
  player.setSpeed(2);
  player.init('res/effect/Smoke');
  clock.advance(0.1);
  player.root.active = true;
  const [puffs] = player.root.getComponentsInChildren(ParticleSystem);
  expect([puffs!.life, puffs!.rate]).toEqual([0.5, 40]);
});

function makeFire() {
  const node = new Node('fire');
  const puffs = node.addComponent(ParticleSystem);
  const fire = Object.assign(node.addComponent(TimedParticleEffect3D), { life: 1, Scale: 50 });
  engine.root.addChild(node);
  return { node, puffs, fire };
}

test.each([true, false])('particles of a scene go with their node: %s', isOnce => {
  const { node, puffs, fire } = makeFire();
  fire.play(1, isOnce);
  clock.advance(0.9);
  expect([node.scaleX, puffs.particles.length]).toEqual([0.5, 9]);
  clock.advance(0.2);
  expect([node.isValid, puffs.particles.length < 3]).toEqual([!isOnce, true]);
});

test('those that nobody plays begin when their time is over', () => {
  const { puffs } = makeFire();
  const counts = [0.9, 0.9].map(seconds => {
    clock.advance(seconds);
    return puffs.particles.length;
  });
  expect(counts).toEqual([0, 8]);
});

test('the prefab is held while it is shown, and the same one is not loaded again', () => {
  player.init('res/effect/Slash');
  clock.advance(0.1);
  const shown = player.root.children[0];
  player.init('res/effect/Slash');
  clock.advance(0.1);
  expect(player.root.children).toEqual([shown]);
  let prefab: Prefab | undefined;
  ResMgr.resInstance.load('res/effect/Slash', Prefab, (_, loaded) => {
    prefab = loaded;
  });
  clock.advance(0.1);
  expect(prefab!.refCount).toBe(2);
  const { id, root } = player;
  PoolMgr.Ins.recover(player);
  expect([prefab!.refCount, root.isValid]).toEqual([1, false]);
  expect(PoolMgr.Ins.impl(EffectPlayer)).toMatchObject({ resPath: '', scale: 1, root: { isValid: true } });
  expect(player.id).toBeGreaterThan(id);
});

test('a load that is no longer wanted shows nothing, and begins anew when it is wanted again', () => {
  const shown = () => {
    clock.advance(0.1);
    return player.root.children.map(({ name }) => name);
  };
  player.init('res/effect/Slash');
  player.init('res/effect/Smoke');
  expect(shown()).toEqual(['Smoke']);
  player.init('res/effect/Slash');
  player.unuse();
  expect(shown()).toEqual(['Smoke']);
  player.init('res/effect/Slash');
  expect(shown()).toEqual(['Slash']);
});

test('a group removes its own effects from their layer, even if somebody else has one of them by now', () => {
  const shown = new Map<number, EffectPlayer>();
  const group = new EffectGroup();
  group.bind(undefined, {
    addEffect: effect => void shown.set(effect.id, effect),
    removeEffect: id => void shown.delete(id),
    setEffectPos() {},
    setEffectAngle() {},
  });
  const add = () => group.add('res/effect/Smoke', '', { x: 5, y: 6 }, 2, EffectDepthType.Back, true);
  const [first, second] = [add(), add()];
  expect(shown.get(first)).toMatchObject({ position: { x: 5, y: 6 }, scale: 2, facing: -1, isLoop: true });
  const stolen = shown.get(second)!;
  stolen.reuse();
  shown.set(stolen.id, stolen);
  group.clear();
  expect([...shown.keys()]).toEqual([stolen.id]);
});

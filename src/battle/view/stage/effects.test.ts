/*
 * Tests how the effect layer places, times and removes effects, and how the pool gives them out
 * again. Time passes only through `clock.advance`, so the tests can stop just before and just
 * after a limit.
 */
import { beforeEach, expect, test } from 'vitest';
import { EffectDepthType } from '../../../core/enums/EffectDepthType';
import { engine } from '../../../engine/Engine';
import { clock } from '../../../engine/headless/drivers';
import { Node } from '../../../engine/Node';
import { BattleFxLayer } from '../../../ui/clips/EffectLayer';
import { BattleFxLayerComponent } from './BattleFxLayerComponent';
import { EffectPool } from './EffectPool';

let layer: BattleFxLayerComponent;
beforeEach(() => {
  const hud = new Node('hud');
  layer = hud.addComponent(BattleFxLayerComponent);
  // Each node is named like the field that holds it, so a test can tell the layer of an effect by
  // the name of its parent.
  for (const name of ['bgLayer', 'topLayer', 'msgLayer'] as const) hud.addChild((layer[name] = new Node(name)));
  engine.root.addChild(hud);
});

/** In that place, with a prefab that has to be loaded. */
function add(place = BattleFxLayer.Top, isLoop = false) {
  const effect = EffectPool.Ins.get('glow');
  effect.pendingPath = 'glow';
  effect.layer = place;
  effect.isLoop = isLoop;
  layer.addEffect(effect);
  return effect;
}

test('each effect has its layer and the stage’s speed, until its life is over; a loop goes on', () => {
  layer.setSpeed(2);
  const effects = [add(BattleFxLayer.Bottom), add(BattleFxLayer.Top, true), add(BattleFxLayer.MSG)];
  const parents = () => effects.map(({ root }) => root.parent?.name);
  expect([parents(), effects[0]!.speed]).toEqual([['bgLayer', 'topLayer', 'msgLayer'], 2]);
  clock.advance(4.5);
  expect(parents()).toEqual(['bgLayer', 'topLayer', 'msgLayer']);
  // The two that don't loop were still there after 4.5 seconds and are gone after 5.5, so at speed
  // 2 their life ends in between.
  clock.advance(1);
  expect(parents()).toEqual([undefined, 'topLayer', undefined]);
  layer.setEffectPos(effects[1]!.id, { x: 7, y: 0 });
  layer.setEffectPos(effects[0]!.id, { x: 7, y: 0 }); // nobody knows it any more
  expect(effects.map(({ position }) => position.x)).toEqual([0, 7, 0]);
  layer.clear();
  expect(parents()).toEqual([undefined, undefined, undefined]);
});

test('an effect is used again by whoever wants the same, under another id, for a minute', () => {
  const first = add();
  // The id is copied because the same object gets another one when it is shown again, while its
  // root node stays.
  const { id, root } = first;
  EffectPool.Ins.purge(); // it costs nobody who is shown
  first.facing = EffectDepthType.Back;
  layer.removeEffect(id);
  // The second call must do nothing. An effect put into the pool twice would be given to two users
  // at once.
  layer.removeEffect(id);
  expect([add(), first.id === id, first.root, first.root.scaleX]).toEqual([first, false, root, 1]);
  layer.removeEffect(first.id);
  // 59 seconds are less than `EffectIdleSeconds`, so the first purge spares the effect. With 2
  // more it has waited 61, and the second one destroys its node.
  clock.advance(59);
  EffectPool.Ins.purge();
  expect(first.root.isValid).toBe(true);
  clock.advance(2);
  EffectPool.Ins.purge();
  expect(first.root.isValid).toBe(false);
});

test('while nobody watches nothing is shown, and nothing is lost', () => {
  layer.skipping = true;
  const effect = add();
  expect(effect.root.parent).toBeUndefined();
  layer.skipping = false;
  // Getting the same object shows that the effect that wasn't shown went back to the pool.
  expect(add()).toBe(effect);
});

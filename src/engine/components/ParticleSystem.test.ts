/*
 * Follows one emitter with no random spread, so that counts and positions can be worked out by
 * hand: first to its own end, then to a stop by call.
 */
import { expect, test } from 'vitest';
import { engine } from '../Engine';
import { clock } from '../headless/drivers';
import { Vec2 } from '../math';
import { Node } from '../Node';
import { ParticleSystem } from './ParticleSystem';

test('particles fly, fade and die; the last one ends the effect, once', () => {
  const node = new Node('sparks');
  const sparks = node.addComponent(ParticleSystem);
  Object.assign(sparks, { rate: 10, life: 0.5, speed: 60, direction: 0, directionVar: 0, duration: 0.2 });
  sparks.gravity = new Vec2(0, -10);
  let ends = 0;
  node.on('finished', () => ends++);
  engine.root.addChild(node);

  clock.advance(0.4);
  expect(sparks.particles).toHaveLength(2);
  const [first] = sparks.particles;
  // Particles leave at 0.1 s and 0.2 s, so the first is 0.3 s old: 60 × 0.3 = 18, and 0.3 / 0.5 of
  // the way from 1 to 0 leaves 0.4.
  expect(first).toMatchObject({ x: expect.closeTo(18), scale: expect.closeTo(0.4) });
  expect([first!.y < 0, first!.color.a]).toEqual([true, expect.closeTo(102)]);

  clock.advance(1);
  expect([sparks.particles.length, ends]).toEqual([0, 1]);
  // Without this, `advance` returns at once after the end.
  sparks.reset();
  clock.advance(0.15);
  sparks.stopEmitting();
  expect(sparks.particles).toHaveLength(1);
  clock.advance(1);
  expect([sparks.particles.length, ends]).toEqual([0, 2]);
});

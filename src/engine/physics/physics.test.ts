import { beforeEach, expect, test } from 'vitest';
import { Component } from '../Component';
import { engine } from '../Engine';
import { clock } from '../headless/drivers';
import { type PointLike, Vec2 } from '../math';
import { Node } from '../Node';
import type { Class } from '../registry';
import { BodyJoint } from './BodyJoint';
import { CircleCollider } from './CircleCollider';
import { PhysicsWorldComponent } from './PhysicsWorldComponent';
import { PolygonCollider } from './PolygonCollider';
import { physics } from './physics';
import { RigidBody } from './RigidBody';

const GRAVITY = -500;
let scene: Node;

beforeEach(() => {
  PhysicsWorldComponent.instances.length = 0; // a view of another test may be kept somewhere
  scene = new Node('scene');
  Object.assign(scene.addComponent(PhysicsWorldComponent), { gravity: new Vec2(0, GRAVITY) });
  engine.root.addChild(scene);
});

/** With a radius of 16. */
function ball(x: number, y: number, options: Partial<RigidBody> = {}, ...extras: Class<Component>[]): RigidBody {
  const node = new Node(`ball ${x} ${y}`);
  node.setPosition(x, y);
  const body = Object.assign(node.addComponent(RigidBody), options);
  node.addComponent(CircleCollider).radius = 16;
  for (const extra of extras) node.addComponent(extra);
  scene.addChild(node);
  return body;
}

/** Its upper edge is at 0. */
function floor(): RigidBody {
  const node = new Node('floor');
  const body = Object.assign(node.addComponent(RigidBody), { type: 'static' });
  node.addComponent(PolygonCollider).points = [
    new Vec2(-300, 0),
    new Vec2(-300, -20),
    new Vec2(300, -20),
    new Vec2(300, 0),
  ];
  scene.addChild(node);
  return body;
}

const place = ({ node }: RigidBody) => [Math.round(node.x), Math.round(node.y)];

test('a body falls in its own time, lands on what is below it, and goes on from where somebody puts it', () => {
  floor();
  const stone = ball(0, 300);
  const balloon = ball(100, 300, { gravityScale: -0.1 });
  clock.advance(0.5);
  expect(stone.node.y).toBeCloseTo(300 + (GRAVITY * 0.5 ** 2) / 2, -1);
  expect(balloon.node.y).toBeGreaterThan(300);
  clock.advance(2);
  expect(place(stone)).toEqual([0, 16]);
  stone.node.setPosition(-200, 100);
  clock.advance(2);
  expect(place(stone)).toEqual([-200, 16]);
});

test('a push moves a heavy body less, and a halt ends every motion', () => {
  const [light, heavy] = [ball(0, 0, { gravityScale: 0 }), ball(0, 100, { gravityScale: 0 })];
  heavy.node.getComponent(CircleCollider)!.density = 4;
  heavy.node.getComponent(CircleCollider)!.apply();
  for (const body of [light, heavy]) body.push({ x: 100, y: 0 });
  clock.advance(1 / 60);
  expect(light.velocity.x / heavy.velocity.x).toBeCloseTo(4);
  light.halt();
  const { x } = light.node;
  clock.advance(0.5);
  expect(light.node.x).toBe(x);
});

class Feeling extends Component {
  readonly felt: string[] = [];

  onBeginContact({ group }: RigidBody): void {
    this.felt.push(group);
  }
}

/** Takes away whom it touches, and makes another one. During the step that would fail. */
class Hungry extends Component {
  onBeginContact({ node }: RigidBody): void {
    node.destroy();
    ball(0, 500, { group: 'dessert' }, Feeling);
  }
}

test('both hear of a contact, once, and may then change everything', () => {
  const plate = ball(0, 0, { type: 'static', group: 'plate' }, Feeling);
  const food = ball(0, 100, { group: 'food' }, Feeling);
  clock.advance(1);
  expect([plate, food].map(({ node }) => node.getComponent(Feeling)!.felt)).toEqual([['food'], ['plate']]);
  food.node.addComponent(Hungry);
  ball(0, 100);
  clock.advance(0.6);
  const left = scene.children.map(({ name }) => name);
  expect(left).toContain('ball 0 500');
});

test('a ray finds the nearest body, and none in which it begins', () => {
  const [from, near] = [ball(0, 0), ball(100, 0)];
  ball(200, 0);
  const hit = (to: PointLike) => physics.hitByRay(from.node, to);
  expect([hit({ x: 300, y: 0 }), hit({ x: 60, y: 0 }), hit({ x: 0, y: 0 })]).toEqual([near, undefined, undefined]);
  near.node.active = false;
  expect(hit({ x: 150, y: 0 })).toBeUndefined();
});

test('a joint holds another body below this one, until one of them goes', () => {
  const hook = ball(0, 300, { type: 'static' });
  const load = ball(30, 200);
  const joint = Object.assign(hook.node.addComponent(BodyJoint), { anchor: new Vec2(0, -100) });
  joint.connectedBody = load;
  expect([hook.isJoined, load.isJoined]).toEqual([true, true]);
  clock.advance(2);
  expect(place(load)).toEqual([0, 200]);
  load.node.active = false;
  expect(hook.isJoined).toBe(false);
  load.node.active = true;
  joint.connectedBody = load;
  joint.enabled = false;
  clock.advance(0.5);
  expect([load.isJoined, load.node.y < 180]).toEqual([false, true]);
});

test('a line without extent has no body', () => {
  const ground = floor();
  const shape = ground.getComponent(PolygonCollider)!;
  shape.points = [new Vec2(), new Vec2(), new Vec2(1, 0), new Vec2(1, 0)];
  shape.apply();
  const stone = ball(0, 100);
  clock.advance(2);
  expect(stone.node.y).toBeLessThan(-100);
});

test('without a world nothing moves', () => {
  const stone = ball(0, 100);
  scene.removeComponent(PhysicsWorldComponent);
  clock.advance(1 / 60);
  const { y } = stone.node;
  clock.advance(1);
  expect(stone.node.y).toBe(y);
});

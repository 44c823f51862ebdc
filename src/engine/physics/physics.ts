import { type Contact, World } from 'planck';
import { registerSystem, SystemOrder } from '../frameSystems';
import { type PointLike, Vec2 } from '../math';
import { reportError } from '../report';
import type { RigidBody } from './RigidBody';

/** What a component may offer: its node's body has begun to touch another one. */
interface Touchable {
  onBeginContact?(other: RigidBody): void;
}

/** Units. */
export const METRE = 32;
/** Seconds. */
const STEP = 1 / 60;
/** After a longer frame the bodies are late, but the game goes on. */
const MOST_STEPS = 5;
/** Frames of 1/60 s do not add up to whole steps exactly. */
const TOLERANCE = 1e-9;

export const world = new World();
export const bodies = new Set<RigidBody>();

/** What a `PhysicsWorldComponent` switches on. */
export const physics = {
  enabled: false,

  /** Units a second, each second. */
  set gravity({ x, y }: PointLike) {
    world.setGravity(new Vec2(x, y).mul(1 / METRE));
  },

  /** The nearest body between two places; not one in which the ray begins. */
  hitByRay(from: PointLike, to: PointLike): RigidBody | undefined {
    if (from.x === to.x && from.y === to.y) return undefined;
    let nearest: RigidBody | undefined;
    world.rayCast(inMetres(from), inMetres(to), (fixture, _point, _normal, fraction) => {
      nearest = fixture.getBody().getUserData() as RigidBody;
      return fraction; // from now on only what is nearer
    });
    return nearest;
  },
};

export const inMetres = ({ x, y }: PointLike): PointLike => ({ x: x / METRE, y: y / METRE });

/** They are told after the step: during it no body can be made, moved or changed. */
let begun: [RigidBody, RigidBody][] = [];
world.on('begin-contact', (contact: Contact) => {
  const [a, b] = [contact.getFixtureA(), contact.getFixtureB()].map(fixture => fixture.getBody().getUserData());
  begun.push([a as RigidBody, b as RigidBody]);
});

let due = 0;

registerSystem(SystemOrder.Physics, dt => {
  if (!physics.enabled) return;
  due = Math.min(due + dt, MOST_STEPS * STEP);
  for (; due > STEP - TOLERANCE; due -= STEP) step();
});

function step(): void {
  for (const body of bodies) body.followNode();
  world.step(STEP);
  for (const body of bodies) body.moveNode();
  const contacts = begun;
  begun = [];
  for (const [a, b] of contacts) {
    tell(a, b);
    tell(b, a);
  }
}

function tell(body: RigidBody, other: RigidBody): void {
  for (const component of body.node.components as readonly Touchable[]) {
    if (!body.isLive || !other.isLive) return;
    try {
      component.onBeginContact?.(other);
    } catch (error) {
      reportError(error, `${body.node.path} contact`);
    }
  }
}

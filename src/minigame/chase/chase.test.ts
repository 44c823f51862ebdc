import { beforeEach, expect, test, vi } from 'vitest';
import { registerPrefabs } from '../../engine/assets/prefabSource';
import { engine } from '../../engine/Engine';
import { clock, files } from '../../engine/headless/drivers';
import { Vec2 } from '../../engine/math';
import { Node } from '../../engine/Node';
import type { NodeEvent } from '../../engine/NodeEvent';
import { BodyJoint } from '../../engine/physics/BodyJoint';
import { CircleCollider } from '../../engine/physics/CircleCollider';
import { PhysicsWorldComponent } from '../../engine/physics/PhysicsWorldComponent';
import { PolygonCollider } from '../../engine/physics/PolygonCollider';
import { RigidBody } from '../../engine/physics/RigidBody';
import type { Class } from '../../engine/registry';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { SegmentColliderUtil, SegmentShape } from '../../ui/widgets/SegmentColliderUtil';
import { MiniGameEventType } from '../hall/MiniGameEventType';
import { MiniGameModule } from '../hall/MiniGameModule';
import { BalloonComponent } from './BalloonComponent';
import type { ChaseActor } from './ChaseActor';
import { ChaseEnemyComponent } from './ChaseEnemyComponent';
import { ChaseGameRules } from './ChaseGameRules';
import { ChaseGameState } from './ChaseGameState';
import { ChasePlayerComponent } from './ChasePlayerComponent';
import { ChaserAIComponent } from './ChaserAIComponent';
import { ChaserSpawner } from './ChaserSpawner';
import { PathFinder } from './PathFinder';

registerPrefabs(import.meta.glob('./*.prefab.ts', { eager: true }));

let field: Node;
const heard = vi.fn();

beforeEach(() => {
  files.standIns = true;
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  field = new Node('field');
  field.addComponent(PhysicsWorldComponent).gravity = new Vec2(0, ChaseGameRules.gravity);
  engine.root.addChild(field);
  heard.mockClear();
  for (const type of ['chasePlayerFail', 'chaseActorRemoved']) {
    field.on(type, (event: NodeEvent) => heard(event.type, event.target!.name), field);
  }
  PathFinder.ins.clear();
  ChaseGameState.start = true;
  ChaseGameState.players = [];
});

function body(name: string, x: number, y: number, group: string, gravityScale = 0): Node {
  const node = new Node(name);
  node.setPosition(x, y);
  Object.assign(node.addComponent(RigidBody), { group, gravityScale });
  node.addComponent(CircleCollider).radius = 25;
  return node;
}

function actor(type: Class<ChaseActor>, node: Node): Node {
  const sp = node.addComponent(GameSprite);
  node.addComponent(type).sp = sp;
  field.addChild(node);
  return node;
}

function player(x: number, y: number): Node {
  const node = body('player', x, y, 'player');
  node.getComponent(RigidBody)!.type = 'static';
  actor(ChasePlayerComponent, node);
  ChaseGameState.players.push(node);
  return node;
}

/** From a spawn point there. */
function chasers(x: number, y: number): Node[] {
  const spawner = new Node('spawner');
  spawner.setPosition(x, y);
  spawner.addComponent(ChaserSpawner);
  field.addChild(spawner);
  MiniGameModule.Ins.emit(MiniGameEventType.ChaseStart);
  clock.advance(0.4);
  return field.children.filter(node => node.getComponent(ChaserAIComponent));
}

test('chasers come from their spawn point and find their way around a wall to the player, who has then lost', () => {
  const goal = player(0, 300);
  for (let column = 1; column < 10; column++) PathFinder.ins.setNode([column, 11]);
  const [first, ...others] = chasers(150, -200);
  expect(others.length).toBe(1);
  const columns = new Set<number>();
  for (let frames = 0; ChaseGameState.start && frames < 600; frames++) {
    clock.advance(1 / 60);
    if (Math.abs(first!.y - 37.5) < 5) columns.add(PathFinder.ins.toCell(first!)[0]);
  }
  expect([[...columns], ChaseGameState.start]).toEqual([[0], false]);
  expect(heard).not.toHaveBeenCalled();
  clock.advance(1);
  expect(heard.mock.calls).toEqual([['chasePlayerFail', goal.name]]);
  const { x, y } = first!;
  clock.advance(1);
  expect([first!.x, first!.y]).toEqual([x, y]);
});

test('a chaser pushes away what is in its way now, also if it has met something else before', () => {
  const line = (y: number) => {
    const node = new Node('line');
    node.setPosition(0, y);
    node.addComponent(RigidBody).gravityScale = 0;
    SegmentColliderUtil.buildSegment(node.addComponent(PolygonCollider), [-80, 0], [80, 0], SegmentShape.Rectangle);
    field.addChild(node);
    return node;
  };
  const lines = [line(-250), line(0)];
  player(0, 300);
  chasers(0, -400);
  clock.advance(6);
  for (const [i, node] of lines.entries()) expect(Math.hypot(node.x, node.y - [-250, 0][i]!)).toBeGreaterThan(30);
  expect(ChaseGameState.start).toBe(false);
});

test('chasers wait until the game begins, and without players they stay where they are', () => {
  ChaseGameState.start = false;
  const [chaser] = chasers(0, 0);
  const { x, y } = chaser!;
  clock.advance(1);
  ChaseGameState.start = true;
  clock.advance(1);
  expect([chaser!.x, chaser!.y]).toEqual([x, y]);
  player(0, 300);
  clock.advance(6);
  expect(ChaseGameState.start).toBe(false);
});

test('whom a player touches goes, once', () => {
  actor(ChaseEnemyComponent, body('bee', 0, 0, 'default'));
  field.addChild(body('hand', 0, 60, 'player', 1));
  clock.advance(1);
  expect(heard.mock.calls).toEqual([['chaseActorRemoved', 'bee']]);
});

function balloon(x: number, y: number): Node {
  const node = body('balloon', x, y, 'default');
  node.addComponent(BodyJoint);
  return actor(BalloonComponent, node);
}

test('a balloon lifts the player below it, until something pops it', () => {
  const goat = actor(ChasePlayerComponent, body('goat', 20, 0, 'player', 1));
  ChaseGameState.players = [goat];
  const lifting = balloon(0, 100);
  clock.advance(1);
  expect(goat.y).toBeGreaterThan(30);
  field.addChild(body('wall of thorns', lifting.x + 40, lifting.y + 20, 'trap'));
  clock.advance(0.3);
  expect(heard).not.toHaveBeenCalled();
  field.addChild(body('thorn', lifting.x - 40, lifting.y + 20, 'trap'));
  clock.advance(0.3);
  expect(heard.mock.calls).toEqual([['chaseActorRemoved', 'balloon']]);
  expect(goat.getComponent(RigidBody)!.gravityScale).toBe(1);
});

test.each([
  ['too little below it', 0, 50, false],
  ['below it and a little aside', 20, 80, true],
  ['too far away', 0, 150, false],
])('a balloon and a player who is %s', (_, aside, below, isTied) => {
  const goat = actor(ChasePlayerComponent, body('goat', aside, -below, 'player', 1));
  ChaseGameState.players = [goat];
  balloon(0, 0);
  expect(goat.getComponent(RigidBody)!.isJoined).toBe(isTied);
});

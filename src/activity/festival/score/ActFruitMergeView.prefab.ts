import { ResPath } from '../../../core/res/ResPath';
import { Vec2 } from '../../../engine/math';
import { CircleCollider } from '../../../engine/physics/CircleCollider';
import { PhysicsWorldComponent } from '../../../engine/physics/PhysicsWorldComponent';
import { PolygonCollider } from '../../../engine/physics/PolygonCollider';
import { RigidBody } from '../../../engine/physics/RigidBody';
import { comp, node, type PrefabNode, ref } from '../../../engine/prefab';
import { startPanel } from '../../../minigame/panel/startPanel';
import { scorePage } from '../../../minigame/score/scorePage';
import { GOLD } from '../../../ui/prefabs/colors';
import { background } from '../../../ui/prefabs/frames';
import { fill } from '../../../ui/prefabs/layouts';
import { plate } from '../../../ui/prefabs/pictures';
import { left, outlined, text } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { FruitBall, GROUND } from './FruitBall';
import { FruitBoard } from './FruitBoard';

/** The basket, from the lower edge of the page. */
const WIDTH = 672;
const BOTTOM = 24;
const LINE = 730;
/** Nothing can jump over its sides. */
const SIDES = 3000;
const WALL = 24;

const wall = (name: string, x: number, y: number, width: number, height: number, group = 'wall'): PrefabNode =>
  node(
    name,
    { at: [x, y], size: [width, height], anchor: [0.5, 0] },
    comp(RigidBody, { type: 'static', group }),
    comp(PolygonCollider, {
      points: [
        new Vec2(-width / 2, 0),
        new Vec2(width / 2, 0),
        new Vec2(width / 2, height),
        new Vec2(-width / 2, height),
      ],
    }),
  );

const board = node(
  'board',
  { size: [720, 1280], anchor: [0.5, 0] },
  fill({ top: 0, bottom: 0 }),
  comp(PhysicsWorldComponent, { gravity: new Vec2(0, -960) }),
  comp(FruitBoard, {
    fruit: ref('fruit'),
    burst: ref('SpBoom'),
    line: ref('Line'),
    left: ref('fruitsLeft', GameLabel),
    caption: ref('caption', GameLabel),
    number: ref('number', GameLabel),
  }),
  node('basket', { at: [0, BOTTOM], size: [WIDTH, LINE - BOTTOM], anchor: [0.5, 0] }, plate('ui/common/panel')),
  wall('Ground1', 0, BOTTOM - WALL, WIDTH, WALL, GROUND),
  wall('leftWall', -(WIDTH + WALL) / 2, BOTTOM - WALL, WALL, SIDES),
  wall('rightWall', (WIDTH + WALL) / 2, BOTTOM - WALL, WALL, SIDES),
  node('Line', { at: [0, LINE], size: [WIDTH, 6], color: '#ff5a48' }, plate('ui/common/white')),
  node(
    'fruit',
    { active: false },
    comp(GameSprite, { sizeMode: 'custom' }),
    comp(RigidBody, { enabled: false }),
    comp(CircleCollider),
    comp(FruitBall, { icon: ref('fruit', GameSprite), board: ref('board', FruitBoard) }),
  ),
  node('SpBoom', { active: false }, comp(SpinePlayer, { source: ResPath.effectPath('burst_gold') })),
);

const fruitsLeft = node(
  'toDrop',
  { at: [-306, -64], size: [190, 60], anchor: [0, 0.5], active: false },
  plate('ui/common/shade'),
  text('toDropCaption', '剩余水果', { at: [16, 0], fontSize: 24, ...left }),
  outlined('fruitsLeft', '', { at: [124, 0], fontSize: 34, color: GOLD, ...left }),
);

export default scorePage(
  'ActFruitMergeView',
  'spring_orchard',
  { board: [background('ui/bg/bg_spring_orchard'), board], overBanner: [fruitsLeft] },
  startPanel({ at: [0, -110] }, outlined('attempts', '', { fontSize: 24, color: GOLD })),
);

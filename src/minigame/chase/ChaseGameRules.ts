import { PickUtil } from '../../core/math/PickUtil';
import type { Node } from '../../engine/Node';
import { SegmentColliderUtil } from '../../ui/widgets/SegmentColliderUtil';
import { HudOffsetConst } from './HudOffsetConst';
import { PathFinder } from './PathFinder';

const { x: COLUMNS, y: ROWS, size: SIZE } = HudOffsetConst;

/** What it is, its first column and the one after its last, the same for its rows, and its direction from 0 to 7. */
export type LayoutRecord = readonly [
  kind: number,
  left: number,
  right: number,
  bottom: number,
  top: number,
  direction: number,
];

const saysAny = ({ name }: Node, words: readonly string[]) => words.some(word => name.includes(word));

export class ChaseGameRules {
  /** How far a chaser looks ahead, 20 units each. */
  static rayReach = 2;
  /** How hard it pushes what the player has drawn. */
  static pushPower = 2;
  static spawnPerPoint = 2;
  static chaserSpeed = 8;
  /** Units a second, each second. */
  static gravity = -500;
  static timeScale = 1;
  /** Of goats and items in their cells. */
  static itemOffsetY = -23;

  /** Of a drawn line, in units. */
  static get lineWidth(): number {
    return SegmentColliderUtil.lineWidth;
  }

  static set lineWidth(width: number) {
    SegmentColliderUtil.lineWidth = width;
  }

  static enemyCount(level: number): number {
    return Math.min(14, 6 + Math.floor(level / 3) + Math.floor(level / 5));
  }

  static setDifficulty(level: number): void {
    const { timeScale } = ChaseGameRules;
    const power = 1 + 0.4 * Math.floor(level / 3) + 1.4 * Math.floor(level / 11);
    ChaseGameRules.pushPower = Math.min(13 * timeScale, timeScale > 1 ? power * 1.4 * timeScale : power);
    ChaseGameRules.rayReach = Math.min(12, 2 + 0.3 * Math.floor(level / 4) + 0.5 * Math.floor(level / 10));
  }

  /** Puts an object of the level in its cells, which become walls unless it is one that moves. */
  static placeObject(record: LayoutRecord, node: Node): void {
    const [, left, right, bottom, top, direction] = record;
    if (!saysAny(node, ['goat', 'bee', 'brick5'])) setCells(record, 0);
    const x = ((left + right - COLUMNS) / 2) * SIZE;
    const y = ((bottom + top - ROWS) / 2) * SIZE + (saysAny(node, ['goat', 'item']) ? ChaseGameRules.itemOffsetY : 0);
    node.angle = PickUtil.angleOf(direction);
    if (node.name !== 'seesaw') {
      node.setPosition(x, y);
      return;
    }
    node.setPosition(0, 0);
    for (const part of node.children.slice(0, 2)) {
      part.setPosition(x, y);
      part.angle = 0;
    }
  }

  /** Its cells are free again. */
  static clearObject(record: LayoutRecord, node: Node): void {
    if (!saysAny(node, ['goat', 'bee'])) setCells(record, 1);
  }
}

function setCells([, left, right, bottom, top]: LayoutRecord, weight: number): void {
  for (let x = left; x < right; x++) for (let y = bottom; y < top; y++) PathFinder.ins.setNode([x, y], weight);
}

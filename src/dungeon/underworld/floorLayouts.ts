import { ResPath } from '../../core/res/ResPath';
import { type PointLike, Vec2 } from '../../engine/math';

/** Where things stand on a floor, from the middle of its cell. */
export interface FloorLayout {
  readonly ledge: string;
  readonly ledgeAt: PointLike;
  /** The light below the reward. */
  readonly markAt: PointLike;
  readonly levelAt: PointLike;
  readonly enemyAt: PointLike;
  /** Figures look to the right. */
  readonly looksLeft: boolean;
  /** Drawn once the floor is passed. */
  readonly lineAt?: PointLike;
}

const ledge = (name: string) => ResPath.uiPath(`underworld/ledge_${name}`);

const onTheRight: FloorLayout = {
  ledge: ledge('right'),
  ledgeAt: { x: 175, y: 30 },
  markAt: { x: 220, y: 240 },
  levelAt: { x: 180, y: 50 },
  enemyAt: { x: 79, y: 118 },
  looksLeft: true,
};
const onTheLeft: FloorLayout = {
  ledge: ledge('left'),
  ledgeAt: { x: -77.5, y: 60 },
  markAt: { x: -220, y: 250 },
  levelAt: { x: -175, y: 50 },
  enemyAt: { x: -70, y: 80 },
  looksLeft: false,
};

const special: Readonly<Record<number, FloorLayout>> = {
  1: {
    ledge: ledge('wide'),
    ledgeAt: { x: 0, y: -120 },
    markAt: { x: 219, y: 190 },
    levelAt: { x: 175, y: -24 },
    enemyAt: { x: 94, y: 140 },
    looksLeft: true,
    lineAt: { x: -13, y: 5 },
  },
  /** The last one. */
  199: { ...onTheLeft, ledgeAt: { x: -77.5, y: 0 }, enemyAt: { x: -70, y: 100 } },
};

/** They lie right and left in turn. */
export const floorLayout = (floor: number): FloorLayout => special[floor] ?? (floor % 2 ? onTheRight : onTheLeft);

/** Where the player stands who has passed that many floors, from the middle of the last one; with none, of the first. */
export function placeOnFloor(floor: number): Vec2 {
  if (!floor) return new Vec2(-90, 0);
  return floor % 2 ? new Vec2(130, 150) : new Vec2(-140, 170);
}

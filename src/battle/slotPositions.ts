import { PosPool } from '../core/pool/PosPool';
import { engine } from '../engine/Engine';
import { type PointLike, Vec3 } from '../engine/math';
import { Side } from '../ui/clips/Side';
import { FieldMode } from './BattleViewEnum';
import { slotOf } from './unitId';

// In units of the stage, from its middle; y goes up.

type Places = readonly (readonly [slot: number, x: number, y: number])[];

const near: Places = [
  [1, -88, -292],
  [2, 88, -292],
  [3, -208, -430],
  [4, 0, -430],
  [5, 208, -430],
];
const far: Places = [
  [1, -88, -50],
  [2, 88, -50],
  [3, -208, 80],
  [4, 0, 80],
  [5, 208, 80],
];
/** Ten enemies in two rows, and places where others wait. */
const canyonNear: Places = [
  [1, -88, -204],
  [2, 88, -204],
  [3, -208, -338],
  [4, 0, -338],
  [5, 208, -338],
  [98, -2000, -50],
];
const canyonFar: Places = [
  [1, -260, 80],
  [2, -130, 60],
  [3, 0, 40],
  [4, 130, 60],
  [5, 260, 80],
  [6, -280, 210],
  [7, -140, 190],
  [8, 0, 170],
  [9, 140, 190],
  [10, 280, 210],
  [98, 0, 100],
];

/** Where what strikes at the player's taps stands in the tutorial. The battle's layer moves it with the screen. */
export const TorchGuidePos = new Vec3(-310, 230);

/** Three points of each side at which effects may start. */
export const SideAnchorPos: Readonly<Record<Side.Left | Side.Right, readonly PointLike[]>> = {
  [Side.Left]: [-128, -211, -250].map(x => ({ x, y: -62 })),
  [Side.Right]: [113, 211, 250].map(x => ({ x, y: -62 })),
};

/** Where a unit stands: in the middle if the field has no place for it. Without `out` it comes from `PosPool`. */
export function getPos(entityId: number, fieldMode: FieldMode | undefined, side: Side, out?: Vec3): Vec3 {
  const isLeft = side === Side.Left;
  // Two places beside the formation. A rival's figure would be taken for the player's own if it stood there, too.
  if ([97, 99].includes(entityId % 100)) {
    const y = isLeft ? 175 - engine.screen.visible.height / 2 + ($iphone ? 20 : 0) : 190;
    return PosPool.Ins.implXYZ(280, y, 0, out);
  }
  const [left, right] = fieldMode === FieldMode.Canyon ? [canyonNear, canyonFar] : [near, far];
  const slot = slotOf(entityId);
  const [, x = 0, y = 0] = (isLeft ? left : right).find(([each]) => each === slot) ?? [];
  return PosPool.Ins.implXYZ(x, y, 0, out);
}

import { PosPool } from '../../core/pool/PosPool';
import type { PointLike } from '../../engine/math';
import type { ClipResult } from '../../ui/clips/ClipResult';
import type { GameLogicComponent } from '../../ui/clips/GameLogicComponent';

/** Whose place a line begins or ends at. */
export enum LineAnchor {
  /** The caster's. */
  Self = 0,
  Target = 1,
}

export interface LineData {
  StartAnchor: LineAnchor;
  StartOffset: PointLike;
  EndAnchor: LineAnchor;
  EndOffset: PointLike;
}

/** From the caster to the target, or as the data says. Offsets grow with their unit and point to the middle. */
export function linePoints(stage: GameLogicComponent, { casterId, entityId }: ClipResult, data: LineData) {
  const point = (anchor: LineAnchor, offset: PointLike): PointLike => {
    const unitId = anchor === LineAnchor.Self ? casterId : entityId;
    const place = stage.posOf(unitId);
    const { x = 0, y = 0 } = place ?? {};
    PosPool.Ins.recover(place);
    return shifted({ x, y }, offset, stage.scaleOf(unitId));
  };
  return {
    start: point(data.StartAnchor, data.StartOffset),
    end: point(data.EndAnchor, data.EndOffset),
  };
}

export const shifted = ({ x, y }: PointLike, offset: PointLike, scale = 1): PointLike => ({
  x: x + offset.x * scale * (x < 0 ? 1 : -1),
  y: y + offset.y * scale,
});

/** Degrees. */
export const angleOf = (from: PointLike, to: PointLike): number =>
  (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI;

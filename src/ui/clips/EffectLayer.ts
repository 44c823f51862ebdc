import type { PointLike } from '../../engine/math';
import type { EffectPlayer } from './EffectPlayer';

export enum BattleFxLayer {
  Top = 0,
  Bottom = 1,
  MSG = 2,
}

/** Shows effects, counts their lives and gives them back to their pool. It knows them by their ids. */
export interface EffectLayer {
  addEffect(effect: EffectPlayer): void;
  removeEffect(id: number): void;
  setEffectPos(id: number, place: PointLike): void;
  /** Degrees. */
  setEffectAngle(id: number, angle: number): void;
}

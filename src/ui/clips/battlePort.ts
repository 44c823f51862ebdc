import { PoolMgr } from '../../core/pool/PoolMgr';
import type { PointLike } from '../../engine/math';
import { port } from '../../engine/port';
import type { ClipResult } from './ClipResult';
import { EffectPlayer } from './EffectPlayer';
import type { GameLogicComponent } from './GameLogicComponent';
import type { Side } from './Side';
import { isEffectNumber } from './skillEffects';

/** What the clips need of the battle besides their stage. It fills this when it starts. */
export const battlePort = port({
  /** Of an effect in the battle's folder. */
  fullPath: (path: string): string => path,

  /** An effect that nobody uses, by its full path. */
  takeEffect: (_path: string): EffectPlayer => PoolMgr.Ins.impl(EffectPlayer),

  /** Whether a result comes from its skill's effect of that number, counted from 1. Every one does for an empty text. */
  effectIndexMatches: (_stage: GameLogicComponent, { skillId, effectId }: ClipResult, index: string): boolean =>
    !index || isEffectNumber(skillId, effectId, Number(index)),

  /** Whether the unit that was hit can be pushed. */
  canReact: (_stage: GameLogicComponent, _result: ClipResult): boolean => true,

  /** The middle of a side's formation. */
  sideAnchor: (_side: Side): PointLike => ({ x: 0, y: 0 }),
});

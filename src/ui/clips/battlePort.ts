import { PoolMgr } from '../../core/pool/PoolMgr';
import type { PointLike } from '../../engine/math';
import { port } from '../../engine/port';
import type { ClipResult } from './ClipResult';
import { EffectPlayer } from './EffectPlayer';
import type { GameLogicComponent } from './GameLogicComponent';
import type { Side } from './Side';

/** What the clips need of the battle besides their stage. It fills this when it starts. */
export const battlePort = port({
  /** Of an effect in the battle's folder. */
  fullPath: (path: string): string => path,

  /** An effect that nobody uses, by its full path. */
  takeEffect: (_path: string): EffectPlayer => PoolMgr.Ins.impl(EffectPlayer),

  /** Whether the unit that was hit can be pushed. */
  canReact: (_stage: GameLogicComponent, _result: ClipResult): boolean => true,

  /** The middle of a side's formation. */
  sideAnchor: (_side: Side): PointLike => ({ x: 0, y: 0 }),
});

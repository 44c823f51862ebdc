import { BattleResult } from '../../../data/BattleEnum';
import type { BattleRecord } from '../../BattleRecord';

type Outcome = Pick<BattleRecord, 'battleResult' | 'isViewerSecond'>;

/** Whether the player who looks on has won. A draw is lost. */
export const hasWon = ({ battleResult, isViewerSecond }: Outcome): boolean =>
  battleResult === (isViewerSecond ? BattleResult.Lose : BattleResult.Win);

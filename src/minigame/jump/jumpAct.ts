import type { ScoreMark } from '../score/marks';
import type { JumpConfig } from './jumpRules';

export type JumpActConfig = readonly [marks: readonly ScoreMark[], game: JumpConfig];

export interface JumpActData {
  /** The best score. */
  hGrade?: number;
}

export interface JumpScore {
  gameScore: number;
}

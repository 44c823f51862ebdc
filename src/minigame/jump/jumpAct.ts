import type { ScoreMark } from '../score/marks';
import type { JumpConfig } from './jumpRules';

export type JumpActConfig = readonly [marks: readonly ScoreMark[], game: JumpConfig];

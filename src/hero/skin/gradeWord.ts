import { QualityName } from '../../data/Quality';
import type { HeroModelRow } from '../HeroModelTable';

/** How precious a look is. */
export const gradeWord = ({ grade }: HeroModelRow, isClassic: boolean): string =>
  isClassic ? '经典' : (QualityName[grade]?.gradeName ?? '');

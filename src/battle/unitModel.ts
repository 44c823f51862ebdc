import { type HeroModelRow, HeroModelTable } from '../hero/HeroModelTable';
import { HeroTable } from '../hero/HeroTable';

/** The look of a unit: that of its skin, else the hero's own one. */
export const unitModel = (code: number, skin = 0): HeroModelRow | undefined =>
  HeroModelTable.get(skin || (HeroTable.get(code)?.modelId ?? 0));

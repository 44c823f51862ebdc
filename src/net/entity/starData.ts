import { ResPath } from '../../core/res/ResPath';
import { EntityConfigUtil } from './EntityConfigUtil';
import type { StarData } from './ItemDisplayConfig';

/** The first stars shine for finished realms of soul casting, with a skeleton on each. */
export const starData = (starLevel: number, realms: number): StarData => ({
  starLevel,
  gap: EntityConfigUtil.starGap(starLevel),
  customStarImg: Array(realms).fill('shuzhi/star/star_soul_cyan'),
  extraAnims: Array(realms).fill(ResPath.effectPath('ui_xx')),
});

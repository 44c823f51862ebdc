import { ResPath } from '../../core/res/ResPath';
import { EATYE } from '../../data/EATYE';
import { SpineQualityType } from '../../ui/widgets/SpinePlayer';

/** How a festival dresses the puzzle up. */
export interface TileMatchSkin {
  background: string;
  banner: string;
  /** A picture for each kind of piece. */
  pieces: readonly string[];
  /** Whom the pieces drive away. */
  model: string;
  quality: SpineQualityType;
  /** Shines behind it. */
  glow: string;
}

const { LOW, NORMAL } = SpineQualityType;

const skin = (background: string, pieces: string, monster: string, quality = LOW, glow = 'rune_gold') => ({
  background: ResPath.uiPath(`bg/bg_${background}`),
  banner: ResPath.extPath('ext', `banner_${background}`),
  pieces: pieces.split(' ').map(piece => ResPath.uiPath(`match/func_${piece}`)),
  model: ResPath.modelPath(`monster_${monster}/monster_${monster}`),
  quality,
  glow: ResPath.spinePath(glow),
});

/** By activity. */
export const tileMatchSkins: Partial<Record<number, TileMatchSkin>> = {
  [EATYE.Act1017]: skin('night_nian', 'firework_red bell_purple fish_blue cake_green', 'nian'),
  [EATYE.Act5017]: skin('spring_pest', 'lotus_pink leaf_green tea_blue peach_orange', 'pest', NORMAL),
  7017: skin('lake_serpent', 'dragon_red wave_cyan leaf_green pearl_purple', 'serpent'),
  8017: skin('autumn_ogre', 'moon_blue moon_cake_orange lotus_pink lantern_green', 'ogre'),
  9017: skin('snow_fiend', 'snowflake_cyan fire_red gift_green bell_purple', 'fiend', LOW, 'rune_cyan'),
};

export const usualSkin = tileMatchSkins[EATYE.Act1017]!;

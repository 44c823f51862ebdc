import { ResPath } from '../../../core/res/ResPath';
import type { EATYE } from '../../../data/EATYE';

interface IntimacyLook {
  scene: string;
  /** Plays around the heroine when she gets something. */
  effect: string;
  /** Where she stands. */
  height: number;
  /** What her visitors see in her; by default it depends on who she is. */
  text?: string;
}

const standard: IntimacyLook = { scene: 'bg_spring_garden', effect: 'pillar_petals', height: -150 };

/** By activity. */
const looks: { readonly [id: number]: IntimacyLook } = {
  1355: { ...standard, scene: 'bg_snow_plum', text: '踏雪寻梅' },
  2355: { scene: 'bg_night_stars', effect: 'pillar_stars', height: -110, text: '星河璀璨' },
  3355: { ...standard, scene: 'bg_forest_spring', height: -110, text: '春暖花开' },
};

const epithets = ['闭月羞花', '国色天香', '一笑倾城'];

export function intimacyLook(id: EATYE | number, heroine: number) {
  const { scene, effect, height, text } = looks[id] ?? standard;
  return {
    height,
    scene: `ui/bg/${scene}`,
    effect: ResPath.effectPath(effect),
    epithet: text ?? epithets[heroine] ?? '',
  };
}

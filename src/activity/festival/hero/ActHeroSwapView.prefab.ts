import { heroPlace } from '../../../battle/formation/board/teamPrefabs';
import { ResPath } from '../../../core/res/ResPath';
import { comp, node } from '../../../engine/prefab';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { costButton, iconButton } from '../../../ui/prefabs/buttons';
import { fill } from '../../../ui/prefabs/layouts';
import { framedScene, picture, plate } from '../../../ui/prefabs/pictures';
import { text } from '../../../ui/prefabs/texts';
import { Bobbing } from '../../../ui/widgets/Bobbing';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { actPage } from '../../view/actPage';

const SIDE = 176;
const figure = { size: [300, 380], scale: 1.6 } as const;

/** Above a hero's place: a tap chooses who stands there. */
const chooser = (name: string, x: number) =>
  node(
    `${name}Btn`,
    { at: [x, 90], size: [300, 480] },
    comp(ColorBtn),
    node(`${name}Add`, { at: [0, 40], scale: 1.6 }, picture('ui/common/btn_add'), comp(Bobbing)),
  );

const effect = (name: string, x: number, path: string, scale: number) =>
  node(name, { at: [x, 90], scale, active: false }, comp(SpinePlayer, { source: ResPath.effectPath(path) }));

export default actPage(
  'ActHeroSwapView',
  'hero_swap',
  node(
    'stage',
    { size: [680, 800] },
    fill({ top: 250, bottom: 12 }),
    node('ground', { size: [680, 800] }, plate('ui/common/panel'), fill()),
    framedScene('scene', 'ui/common/banner_moon_swap', { at: [0, 106], size: [656, 560] }),
    node('arrows', { at: [0, 90] }, picture('ui/icon/body_swapping')),
    node(
      'pair',
      heroPlace('left', 'front', { at: [-SIDE, -154], ...figure }),
      heroPlace('right', 'back', { at: [SIDE, -154], ...figure }),
    ),
    chooser('left', -SIDE),
    chooser('right', SIDE),
    effect('whirl', 0, 'swap_burst_purple', 2.4),
    effect('leftBurst', -SIDE, 'swap_pillar_gold', 1.6),
    effect('rightBurst', SIDE, 'swap_pillar_gold', 1.6),
    text('hint', '', { at: [0, -212], size: [620, 32], fontSize: 24 }),
    costButton('swapBtn', '转 换', { at: [0, -300], size: [240, 96], fontSize: 28 }),
    iconButton('helpBtn', 'ui/common/btn_help', { at: [290, -310] }),
  ),
);

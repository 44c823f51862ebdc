import { ResPath } from '../../../core/res/ResPath';
import { comp, node, type PrefabNode } from '../../../engine/prefab';
import { valueBar } from '../../../ui/prefabs/bars';
import { panel } from '../../../ui/prefabs/frames';
import { fill } from '../../../ui/prefabs/layouts';
import { framedScene, picture } from '../../../ui/prefabs/pictures';
import { text } from '../../../ui/prefabs/texts';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { actPage } from '../../view/actPage';
import { runeSocket, swapFoot } from './runeParts';

const SIDE = 210;

/** The window of `ActRuneSwapView`: between the two places stands what changes the runes. */
export const runeSwapPage = (name: string, banner: string, scene: string, vessel: string): PrefabNode =>
  actPage(
    name,
    banner,
    panel(
      'stage',
      { size: [680, 800] },
      fill({ top: 250, bottom: 12 }),
      framedScene('scene', scene, { at: [0, 130], size: [656, 516] }),
      node('vessel', { at: [0, 150], size: [200, 200] }, picture(vessel)),
      node(
        'flash',
        { at: [0, 150], scale: 1.7 },
        comp(SpinePlayer, { source: ResPath.effectPath('swap_burst_green') }),
      ),
      runeSocket('source', { at: [-SIDE, 140] }),
      runeSocket('result', { at: [SIDE, 140] }),
      valueBar('brew', { at: [0, -20], size: [360, 28], fill: 'green', hasText: false }),
      text('hint', '图纸、不同的符文置换消耗的道具数量不同', { at: [0, -162], size: [640, 32], fontSize: 24 }),
      ...swapFoot(-320),
    ),
  );

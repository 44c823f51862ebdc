import { heroPlace } from '../../../battle/formation/board/teamPrefabs';
import { ResPath } from '../../../core/res/ResPath';
import { comp, node, type PrefabNode, ref } from '../../../engine/prefab';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { button, iconButton } from '../../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../../ui/prefabs/colors';
import { panel } from '../../../ui/prefabs/frames';
import { fill } from '../../../ui/prefabs/layouts';
import { layoutList } from '../../../ui/prefabs/lists';
import { framedScene, picture, plate } from '../../../ui/prefabs/pictures';
import { outlined, text } from '../../../ui/prefabs/texts';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { actPage } from '../../view/actPage';
import { ActStarBoardRewardItem } from './ActStarBoardRewardItem';

const SIDE = 176;
const figure = { size: [300, 360], scale: 1.5 } as const;

/** The window of `ActStarBoardView`, in front of a landscape of its own. */
export const starBoardPage = (name: string, banner: string, scene: string): PrefabNode =>
  actPage(
    name,
    banner,
    panel(
      'stage',
      { size: [680, 800] },
      fill({ top: 250, bottom: 12 }),
      framedScene('scene', scene, { at: [0, 158], size: [656, 460] }),
      node('arrow', { at: [0, 130] }, picture('ui/common/arrow_right')),
      node(
        'pair',
        heroPlace('now', 'front', { at: [-SIDE, -44], ...figure }),
        heroPlace('reset', 'back', { at: [SIDE, -44], ...figure }),
      ),
      node(
        'heroBtn',
        { at: [-SIDE, 130], size: [300, 380] },
        comp(ColorBtn),
        node('add', { scale: 1.6 }, picture('ui/common/btn_add')),
        outlined('hint', '请选择灵将', { at: [0, 80], fontSize: 26 }),
      ),
      node(
        'flash',
        { at: [-SIDE, 110], scale: 1.6 },
        comp(SpinePlayer, { source: ResPath.effectPath('star_pillar_gold') }),
      ),
      text('returnTitle', '重置返还', { at: [0, -98], fontSize: 24, color: MUTED }),
      layoutList(
        'returned',
        { at: [0, -176], size: [0, 110] },
        { type: 'horizontal', spacingX: 16 },
        node(
          'cell',
          { size: [110, 110] },
          comp(ActStarBoardRewardItem, { icon: ref('thing', ItemIcon), empty: ref('empty') }),
          node('empty', { size: [110, 110] }, plate('ui/common/cell_empty')),
          itemIcon('thing', {}, { touchEnabled: true }),
        ),
      ),
      outlined('uses', '', { at: [0, -262], fontSize: 26, color: GOLD }),
      button('resetBtn', '重 置', { at: [0, -332], size: [240, 84], fontSize: 32 }),
      iconButton('helpBtn', 'ui/common/btn_help', { at: [290, -332] }),
    ),
  );

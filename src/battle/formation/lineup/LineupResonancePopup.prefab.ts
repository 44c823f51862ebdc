import { node, type PrefabNode, ref } from '../../../engine/prefab';
import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { classTabs } from '../../../ui/common/tab/classTabsPrefab';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../../ui/prefabs/colors';
import { popupFrame } from '../../../ui/prefabs/frames';
import { row } from '../../../ui/prefabs/layouts';
import { scrollList } from '../../../ui/prefabs/lists';
import { framedScene, picture, plate } from '../../../ui/prefabs/pictures';
import { left, outlined, text } from '../../../ui/prefabs/texts';
import { teamHeroCell } from '../board/teamPrefabs';

const hero = (name: string, caption: string, x: number): PrefabNode =>
  node(
    `${name}Place`,
    { at: [x, 0] },
    outlined(`${name}Caption`, caption, { at: [0, 80], fontSize: 22 }),
    node(
      `${name}Empty`,
      { size: [110, 110] },
      plate('ui/common/cell_empty'),
      text(`${name}EmptyText`, '请选择', { fontSize: 24, color: MUTED }),
    ),
    itemIcon(name, {}, { touchEnabled: true, showNum: false, showName: true }),
  );

export default popupFrame(
  'LineupResonancePopup',
  '',
  [700, 1120],
  framedScene(
    'scene',
    'ui/common/banner_stars',
    { at: [0, 388], size: [652, 232] },
    hero('lender', '等级来自', -170),
    node('link', { scale: 0.9 }, picture('ui/common/arrow_right')),
    hero('fighter', '上阵灵将', 170),
  ),
  text('tip', '', { at: [0, 246], size: [640, 34], fontSize: 26, color: GOLD }),
  classTabs('classes', { at: [0, 176] }),
  outlined('library', '', { at: [-318, 108], fontSize: 24, ...left }),
  scrollList(
    'heroes',
    { at: [0, -186], size: [660, 548] },
    { type: 'grid', spacingX: 4, spacingY: 6, paddingTop: 6 },
    teamHeroCell(),
    { itemClassName: 'TeamPosItem', emptyTip: ref('emptyTip') },
  ),
  text('emptyTip', '没有可以选择的灵将', { at: [0, -160], fontSize: 26, color: MUTED }),
  node(
    'buttons',
    { at: [0, -504], size: [0, 72] },
    row(80),
    button('leftBtn', '', { color: 'blue' }),
    button('rightBtn', '更 换', { color: 'green' }),
  ),
);

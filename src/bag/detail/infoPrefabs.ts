import { Layout } from '../../engine/components/Layout';
import { Mask } from '../../engine/components/Mask';
import { ScrollView } from '../../engine/components/ScrollView';
import { comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { button } from '../../ui/prefabs/buttons';
import { MUTED } from '../../ui/prefabs/colors';
import { panel } from '../../ui/prefabs/frames';
import { fill, row } from '../../ui/prefabs/layouts';
import { picture, plate } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ChoiceRewardCell, ROW_HEIGHT } from './ChoiceRewardCell';

export const WIDTH = 520;

/** What `ItemInfoPopup` shows first: picture, name and sort. More can stand beside them. */
export const thingHead = (...more: PrefabNode[]): PrefabNode =>
  panel(
    'thing',
    { size: [WIDTH, 150] },
    itemIcon('itemIcon', { at: [-184, 0] }, { showNum: false }),
    outlined('lb_name', '', {
      at: [-112, 38],
      size: [280, 40],
      anchor: [0, 0.5],
      horizontalAlign: 'left',
      fontSize: 30,
    }),
    text('lb_kind', '', { at: [-112, -2], anchor: [0, 0.5], fontSize: 24, color: MUTED }),
    button('btn_gm', 'GM', { at: [206, 0], size: [88, 56], color: 'red', fontSize: 24 }),
    ...more,
  );

const contentRow = node(
  'contentRow',
  { size: [WIDTH, ROW_HEIGHT] },
  plate('ui/common/row'),
  comp(ChoiceRewardCell, {
    touchable: true,
    icon: ref('contentIcon', ItemIcon),
    nameLabel: ref('contentName', GameLabel),
    numLabel: ref('contentNum', GameLabel),
    box: ref('contentBox'),
    tick: ref('contentTick'),
  }),
  itemIcon('contentIcon', { at: [-208, 0], scale: 0.68 }, { showNum: false }),
  outlined('contentName', '', {
    at: [-158, 0],
    size: [240, 36],
    anchor: [0, 0.5],
    horizontalAlign: 'left',
    fontSize: 26,
  }),
  node(
    'contentEnd',
    { at: [240, 0], anchor: [1, 0.5] },
    row(16),
    outlined('contentNum', '', { fontSize: 26 }),
    node(
      'contentBox',
      { size: [44, 44] },
      picture('ui/common/checkbox'),
      node('contentTick', picture('ui/common/tick')),
    ),
  ),
);

/** Rows one below the other. The view sets how high the list is; what doesn't fit is scrolled to. */
export const scrollRows = (name: string, cell: PrefabNode, itemComponentName: string): PrefabNode =>
  node(
    name,
    { size: [WIDTH, 0] },
    comp(ScrollView, { content: ref(`${name}Rows`), horizontal: false }),
    comp(LayoutListView, { itemComponentName }),
    node(
      `${name}View`,
      { size: [WIDTH, 0] },
      comp(Mask),
      fill(),
      node(
        `${name}Rows`,
        { size: [WIDTH, 0], anchor: [0.5, 1] },
        comp(Layout, { type: 'vertical', resizeMode: 'container' }),
        cell,
      ),
    ),
  );

/** What is in a pack. */
export const contentsList = (): PrefabNode => scrollRows('contents', contentRow, 'ChoiceRewardCell');

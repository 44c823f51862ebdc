import { Layout } from '../../engine/components/Layout';
import { comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { button } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { CaveDropCell } from './CaveDropCell';
import { CaveStageCell } from './CaveStageCell';
import { CaveTabCell } from './CaveTabCell';

/** A `CaveTabCell`. */
export const caveTab = (size: readonly [number, number]): PrefabNode =>
  node(
    'cave',
    { size },
    plate('ui/common/row'),
    comp(CaveTabCell, {
      touchable: true,
      picture: ref('cavePicture', GameSprite),
      nameTxt: ref('caveName', GameLabel),
      timeTxt: ref('caveTime', GameLabel),
      frame: ref('caveFrame'),
    }),
    sprite('cavePicture', { at: [0, 24], size: [96, 96] }),
    outlined('caveName', '', { at: [0, -36], size: [size[0] - 20, 32], fontSize: 26, color: GOLD }),
    text('caveTime', '', { at: [0, -64], size: [size[0] - 16, 26], fontSize: 20 }),
    node('caveFrame', { size }, plate('ui/common/selection')),
  );

/** A `CaveDropCell`. */
const drop = node(
  'drop',
  { size: [76, 76] },
  comp(CaveDropCell, { icon: ref('dropIcon', ItemIcon), chanceMark: ref('chanceMark') }),
  itemIcon('dropIcon', { scale: 0.68 }, { touchEnabled: true }),
  node(
    'chanceMark',
    { at: [-18, 26], size: [44, 24] },
    plate('ui/common/shade'),
    text('chance', '概率', { fontSize: 20 }),
  ),
);

/** A `CaveStageCell`. */
export const caveStage = (size: readonly [number, number]): PrefabNode =>
  node(
    'stage',
    { size },
    plate('ui/common/row'),
    comp(CaveStageCell, {
      picture: ref('stagePicture', GameSprite),
      nameTxt: ref('stageName', GameLabel),
      previewBtn: ref('previewBtn', ColorBtn),
      drops: ref('drops', LayoutListView<CaveDropCell>),
      marker: ref('marker'),
      notPassed: ref('notPassed'),
      goBtn: ref('goBtn', ColorBtn),
      refusalTxt: ref('refusal', GameLabel),
    }),
    node(
      'previewBtn',
      { at: [-262, 0], size: [112, 112] },
      comp(ColorBtn),
      sprite('stagePicture', { size: [112, 112] }),
      node(
        'previewCaption',
        { at: [0, -42], size: [92, 28] },
        plate('ui/common/shade'),
        text('preview', '查看', { fontSize: 20 }),
      ),
    ),
    node('marker', { at: [-306, 48], scale: 0.7 }, picture('ui/common/attr_attack')),
    text('stageName', '', { at: [-194, 44], size: [240, 34], fontSize: 26, color: GOLD, ...left }),
    text('notPassed', '未通关', { at: [100, 44], size: [90, 26], fontSize: 20, color: MUTED }),
    node(
      'drops',
      { at: [-194, -24], size: [0, 76], anchor: [0, 0.5] },
      comp(Layout, { type: 'horizontal', resizeMode: 'container', spacingX: 8 }),
      comp(LayoutListView, { itemComponentName: 'CaveDropCell' }),
      drop,
    ),
    button('goBtn', '', { at: [228, 10], size: [150, 64], fontSize: 28 }),
    text('refusal', '', { at: [228, -44], size: [176, 26], fontSize: 20, color: MUTED }),
  );

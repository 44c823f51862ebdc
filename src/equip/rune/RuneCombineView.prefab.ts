import { ResPath } from '../../core/res/ResPath';
import { RichText } from '../../engine/components/RichText';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { HeroAttrItemComponent } from '../../ui/common/attr/HeroAttrItemComponent';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { needIcon } from '../../ui/common/item/itemPrefabs';
import { button, iconButton } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { panel, popupFrame } from '../../ui/prefabs/frames';
import { layoutList } from '../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { left, outlined, right, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { RuneAttrItem } from './RuneAttrItem';
import { RuneCombineItem } from './RuneCombineItem';

const ROW = [290, 50] as const;

const material = (name: string, x: number): PrefabNode =>
  node(
    name,
    { at: [x, -106], size: [150, 180] },
    comp(ScaleButton),
    comp(RuneCombineItem, {
      button: ref(name, ScaleButton),
      frame: ref(`${name}Frame`, GameSprite),
      icon: ref(`${name}Icon`, ItemIcon),
      nameLabel: ref(`${name}Name`, GameLabel),
      numRich: ref(`${name}Num`, RichText),
      colorIcon: ref(`${name}Color`, GameSprite),
      addMark: ref(`${name}Add`),
      changeMark: ref(`${name}Change`),
    }),
    node(`${name}Cell`, { at: [0, 30], size: [110, 110] }, plate('ui/common/cell_empty')),
    sprite(`${name}Color`, { at: [0, 30], size: [80, 80] }),
    node(`${name}Add`, { at: [0, 30] }, picture('ui/common/btn_add')),
    sprite(`${name}Frame`, { at: [0, 30], size: [122, 122] }),
    itemIcon(`${name}Icon`, { at: [0, 30] }, { showNum: false }),
    node(`${name}Change`, { at: [46, 76], scale: 0.5 }, picture('ui/icon/refresh')),
    outlined(`${name}Name`, '', { at: [0, -46], size: [150, 30], fontSize: 22 }),
    node(`${name}Num`, { at: [0, -78] }, comp(RichText, { fontSize: 24 })),
  );

/** Name and number of an attribute, without an icon. */
const attrParts = (name: string): PrefabNode[] => [
  text(`${name}Name`, '', { at: [-132, 0], size: [150, 40], fontSize: 24, ...left }),
  text(`${name}Value`, '', { at: [132, 0], size: [110, 40], fontSize: 24, color: GOLD, ...right }),
];
const labels = (name: string) => ({
  nameLabel: ref(`${name}Name`, GameLabel),
  valueLabel: ref(`${name}Value`, GameLabel),
});

const attrField = (name: string, title: string, x: number, cell: PrefabNode, ...more: PrefabNode[]): PrefabNode =>
  panel(
    `${name}Field`,
    { at: [x, -130], size: [324, 236] },
    text(`${name}Title`, title, { at: [0, 92], fontSize: 24, color: MUTED }),
    layoutList(name, { at: [0, 68], size: [290, 0], anchor: [0.5, 1] }, { type: 'vertical', spacingY: 6 }, cell),
    ...more,
  );

const light = (name: string, props: NodeProps, effect: string) =>
  node(name, props, comp(SpinePlayer, { source: ResPath.effectPath(effect), defaultAction: 'idle' }));

export default popupFrame(
  'RuneCombineView',
  '符文合成',
  [710, 960],
  panel(
    'stage',
    { at: [0, 216], size: [660, 424] },
    node(
      'targetBtn',
      { at: [0, 110], size: [160, 160] },
      comp(ScaleButton),
      light('glow', { scale: 0.9 }, 'target_light_gold'),
      node('targetCell', { size: [132, 132] }, plate('ui/common/cell_empty')),
      node('hint', picture('ui/common/btn_add')),
      itemIcon('targetIcon', { scale: 1.2 }, { showNum: false }),
      node(
        'flash',
        { active: false, scale: 1.4 },
        comp(SpinePlayer, { source: ResPath.effectPath('compose_summon_gold') }),
      ),
    ),
    outlined('targetName', '', { at: [0, 18], size: [360, 36], fontSize: 26 }),
    button('changeBtn', '更 换', { at: [214, 110], size: [130, 58], color: 'blue', fontSize: 26 }),
    material('material0', -200),
    material('material1', 0),
    material('material2', 200),
  ),
  attrField(
    'baseAttrs',
    '基础属性',
    -168,
    node('base', { size: ROW }, comp(HeroAttrItemComponent, labels('base')), ...attrParts('base')),
    text('baseHint', '尚未选择符文', { fontSize: 24, color: MUTED }),
  ),
  attrField(
    'customAttrs',
    '自选属性',
    168,
    node(
      'custom',
      { size: ROW },
      plate('ui/common/shade'),
      comp(RuneAttrItem, { ...labels('custom'), selectedMark: ref('picked') }),
      node('picked', { size: ROW }, plate('ui/common/selection')),
      ...attrParts('custom'),
    ),
    text('customHint', '合成时可选择其中一种', { fontSize: 24, color: MUTED }),
  ),
  needIcon('cost', { at: [0, -284] }),
  button('composeBtn', '合 成', { at: [0, -360], size: [260, 80], color: 'green', fontSize: 32 }),
  iconButton('helpBtn', 'ui/common/btn_help', { at: [-300, -420] }),
);

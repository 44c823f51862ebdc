/*
 * Builds the node tree of the multiple hero choice and wires it to HeroMultiSelectPanel. From top
 * to bottom come the strip of chosen heroes, a line with the counter and the filter button, the
 * scrolling bag list, and the two buttons at the foot. Each `ref()` names a node further down in
 * the same tree, so renaming one means changing both places. The filter box spans y from -5 to 221
 * and so overlaps the top of the bag list, which reaches 215; it is placed after that list among
 * the children.
 */
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { EffectIconItem } from '../../ui/common/item/EffectIconItem';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { bind } from '../../ui/list/ListItemRenderComponentHandler';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { button } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { panel } from '../../ui/prefabs/frames';
import { layoutList, scrollList } from '../../ui/prefabs/lists';
import { plate, sprite } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import type { HeroChoiceItem } from './HeroChoiceItem';
import { HeroMultiSelectPanel } from './HeroMultiSelectPanel';
import { heroChoiceCell } from './heroChoicePrefab';

/**
 * The cell for one race or star. The bindings tie the icon, frame and text of an EffectIconItem to
 * the nodes named here. At 96 wide with gaps of 8, six cells take 6 × 96 + 5 × 8 = 616 of the
 * list's 620, so the panel's six races fill one row and its six stars the next; a wider cell would
 * break that.
 */
const filter = node(
  'heroFilter',
  { size: [96, 96] },
  comp(EffectIconItem, {
    touchable: true,
    bindings: [
      bind('heroFilterIcon', GameSprite, 'icon'),
      bind('heroFilterFrame', GameSprite, 'frame'),
      bind('heroFilterText', GameLabel, 'text'),
    ],
  }),
  sprite('heroFilterIcon', { size: [64, 64] }),
  outlined('heroFilterText', '', { at: [0, -30], fontSize: 20 }),
  sprite('heroFilterFrame', { size: [96, 96] }),
);

/**
 * The cell of the upper strip, where one icon stands for one hero and a number would say nothing.
 */
const chosenHero = itemIcon('chosenHero', {}, { showNum: false });
// Added while the module loads, before `heroMultiSelect()` can use the cell, so each panel it
// builds has the component in its strip.
chosenHero.components.push(comp(ScaleButton));

/** A `HeroMultiSelectPanel`, 680 × 980. */
export const heroMultiSelect = (name: string, props: NodeProps = {}): PrefabNode =>
  node(
    name,
    { ...props, size: [680, 980] },
    comp(HeroMultiSelectPanel, {
      chosenList: ref('chosenHeroes', ScrollListView<ItemIcon>),
      bagList: ref('bagHeroes', ScrollListView<HeroChoiceItem>),
      filterBox: ref('heroFilters'),
      filterList: ref('heroFilterList', LayoutListView<EffectIconItem>),
      counter: ref('chosenCount', GameLabel),
      filterBtn: ref('heroFilterBtn', ColorBtn),
      autoBtn: ref('autoChooseBtn', ColorBtn),
      okBtn: ref('chooseBtn', ColorBtn),
    }),
    panel('chosenGround', { at: [0, 394], size: [680, 150] }),
    text('chosenHint', '点击下方灵将进行选择', { at: [0, 394], fontSize: 24, color: MUTED }),
    scrollList(
      'chosenHeroes',
      { at: [0, 394], size: [660, 130] },
      { type: 'horizontal', spacingX: 12, paddingLeft: 8 },
      chosenHero,
      { itemClassName: 'ItemIcon', emptyTip: ref('chosenHint') },
    ),
    text('chosenCaption', '已选灵将', { at: [-330, 262], fontSize: 26, ...left }),
    outlined('chosenCount', '', { at: [-210, 262], fontSize: 26, color: GOLD, ...left }),
    button('heroFilterBtn', '筛 选', { at: [260, 262], size: [150, 60], color: 'blue', fontSize: 26 }),
    text('bagHint', '没有符合条件的灵将', { at: [0, -90], fontSize: 26, color: MUTED }),
    scrollList(
      'bagHeroes',
      { at: [0, -90], size: [660, 610] },
      { type: 'grid', spacingX: 4, spacingY: 6 },
      heroChoiceCell(),
      { itemClassName: 'HeroChoiceItem', emptyTip: ref('bagHint') },
    ),
    node(
      'heroFilters',
      { at: [0, 108], size: [660, 226] },
      plate('ui/common/popup'),
      layoutList('heroFilterList', { at: [0, 0], size: [620, 0] }, { type: 'grid', spacingX: 8, spacingY: 6 }, filter, {
        itemComponentName: 'EffectIconItem',
      }),
    ),
    button('autoChooseBtn', '自动选择', { at: [-140, -444], color: 'blue' }),
    button('chooseBtn', '确 定', { at: [140, -444], color: 'green' }),
  );

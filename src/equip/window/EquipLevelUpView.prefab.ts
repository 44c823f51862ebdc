import { InputBlocker } from '../../engine/components/InputBlocker';
import { comp, node, ref } from '../../engine/prefab';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import { costList } from '../../ui/common/cost/costPrefabs';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { button, costButton } from '../../ui/prefabs/buttons';
import { MUTED } from '../../ui/prefabs/colors';
import { background, titleBar } from '../../ui/prefabs/frames';
import { fill, row } from '../../ui/prefabs/layouts';
import { layoutList, scrollList } from '../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { left, outline, outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { RollNumberLabel } from '../../ui/widgets/RollNumberLabel';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { plainAttr } from '../equipPrefabs';
import { EquipHeroItem } from './EquipHeroItem';
import { HeroGearPanel } from './HeroGearPanel';

const HERO = [136, 168] as const;
const ROW = [548, 210] as const;
/** Below lies the menu of the main screens. */
const MENU = 122;

const dot = (name: string, x: number, y: number) =>
  node(name, { at: [x, y], active: false }, picture('ui/common/red_dot'));

const hero = node(
  'hero',
  { size: HERO },
  comp(EquipHeroItem, {
    frame: ref('heroFrame', GameSprite),
    icon: ref('heroIcon', GameSprite),
    nameLabel: ref('heroName', GameLabel),
    level: ref('heroLevel', RollNumberLabel),
    mark: ref('heroMark'),
    redDot: ref('heroDot'),
  }),
  sprite('heroFrame', { at: [0, 16], size: [124, 124] }),
  sprite('heroIcon', { at: [0, 16], size: [102, 102] }),
  node('heroMark', { at: [0, 16], size: [134, 134] }, plate('ui/common/chosen')),
  node(
    'heroLevel',
    { at: [54, -32], anchor: [1, 0.5] },
    comp(RollNumberLabel, { fontSize: 24, decimals: 0, prefix: 'Lv.' }),
    outline(),
  ),
  outlined('heroName', '', { at: [0, -64], size: [132, 32], fontSize: 24 }),
  dot('heroDot', 54, 68),
);

const strengthenBtn = costButton('gearBtn', '', { at: [176, 0], size: [172, 92], fontSize: 26 });
strengthenBtn.components.push(comp(InputBlocker)); // the row has a tap of its own
strengthenBtn.children.push(dot('wearDot', 78, 40));

const gear = node(
  'gear',
  { size: ROW },
  plate('ui/common/row'),
  comp(ScaleButton, { Scale: 0.98 }),
  comp(HeroGearPanel, {
    icon: ref('gearIcon', ItemIcon),
    placeholder: ref('placeholder'),
    nameLabel: ref('gearName', GameLabel),
    hint: ref('hint', GameLabel),
    attrs: ref('gearAttrs', LayoutListView),
    button: ref('gearBtn', ColorCostBtn),
    wearDot: ref('wearDot'),
    growDot: ref('growDot'),
  }),
  node('placeholder', { at: [-184, 0], size: [148, 148] }, plate('ui/common/cell_empty')),
  itemIcon('gearIcon', { at: [-184, 0], scale: 1.4 }, { showNum: false }),
  dot('growDot', -116, 68),
  outlined('gearName', '', { at: [-98, 44], size: [188, 42], ...left, fontSize: 32 }),
  text('hint', '', { at: [-98, 0], size: [180, 80], ...left, fontSize: 24, color: MUTED }),
  layoutList(
    'gearAttrs',
    { at: [-10, 14], size: [176, 0], anchor: [0.5, 1] },
    { type: 'vertical' },
    plainAttr('gearAttr', 176),
  ),
  strengthenBtn,
);

const heroes = scrollList('heroes', { size: [HERO[0], 860] }, { type: 'vertical', spacingY: 6 }, hero, {
  itemClassName: 'EquipHeroItem',
});
const gears = scrollList('gears', { size: [ROW[0], 860] }, { type: 'vertical', spacingY: 8 }, gear, {
  itemClassName: 'HeroGearPanel',
  emptyTip: ref('emptyTip'),
});
for (const list of [heroes, gears]) list.components.push(fill());

export default node(
  'EquipLevelUpView',
  { size: [720, 1280] },
  fill(),
  background('ui/bg/bg_forge_fire'),
  node('head', { size: [420, 76] }, fill({ top: 12 }), titleBar('装备')),
  node('price', { size: [720, 44] }, fill({ top: 98 }), costList('costs')),
  node('team', { size: [HERO[0], 860] }, fill({ left: 10, top: 156, bottom: MENU + 122 }), heroes),
  node('field', { size: [ROW[0], 860] }, fill({ right: 10, top: 156, bottom: MENU + 122 }), gears),
  node(
    'emptyTip',
    { size: [420, 84] },
    plate('ui/common/shade'),
    outlined('emptyText', '还没有灵将上阵', { fontSize: 30 }),
  ),
  node(
    'actions',
    { size: [0, 84] },
    fill({ bottom: MENU + 20 }),
    row(40),
    button('resetBtn', '重 置', { size: [220, 84], color: 'blue' }),
    button('allBtn', '一键强化', { size: [260, 84] }),
  ),
);

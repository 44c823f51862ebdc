import { ResPath } from '../../core/res/ResPath';
import { InputBlocker } from '../../engine/components/InputBlocker';
import { Layout } from '../../engine/components/Layout';
import { Mask } from '../../engine/components/Mask';
import { comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import { costList } from '../../ui/common/cost/costPrefabs';
import { StarBar } from '../../ui/common/item/StarBar';
import starBar from '../../ui/common/item/StarBar.prefab';
import { SpineModelComponent } from '../../ui/common/model/SpineModelComponent';
import { costButton } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { background, titleBar } from '../../ui/prefabs/frames';
import { fill } from '../../ui/prefabs/layouts';
import { scrollList } from '../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { left, outline, outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ProgressBarEx } from '../../ui/widgets/ProgressBarEx';
import { RollNumberLabel } from '../../ui/widgets/RollNumberLabel';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { TeamSlotCell } from './TeamSlotCell';

const ROW = [692, 138] as const;
const BAR = 324;
const dot = (name: string, x: number, y: number) =>
  node(name, { at: [x, y], active: false }, picture('ui/common/red_dot'));

const levelBtn = costButton('levelBtn', '', { at: [244, 0], size: [180, 92], fontSize: 26 });
levelBtn.components.push(comp(InputBlocker)); // the row has a tap of its own
levelBtn.children.push(dot('levelDot', 82, 40));

/** What only heroes have. */
const heroPart = node(
  'heroPart',
  sprite('frame', { at: [-276, 6], size: [108, 108] }),
  sprite('icon', { at: [-276, 6], size: [88, 88] }),
  sprite('classIcon', { at: [-320, 48], size: [38, 38] }),
  node('stars', { at: [-276, -42], scale: 0.55 }, starBar),
  node(
    'slotMark',
    { at: [-244, 46], size: [56, 28] },
    plate('ui/common/shade'),
    outlined('slotText', '阵位', { fontSize: 20, color: '#69EF9B' }),
  ),
);

const selfPart = node(
  'selfPart',
  node('selfFrame', { at: [-276, 6], size: [108, 108] }, plate('ui/common/quality_7')),
  node(
    'selfWindow',
    { at: [-276, 6], size: [88, 88] },
    comp(Mask),
    node('selfModel', { at: [4, -112] }, comp(SpineModelComponent, { scale: 0.9 })),
  ),
);

const slot = node(
  'slot',
  { size: ROW },
  plate('ui/common/row'),
  comp(ScaleButton, { Scale: 0.98 }),
  comp(TeamSlotCell, {
    filled: ref('filled'),
    heroPart: ref('heroPart'),
    selfPart: ref('selfPart'),
    empty: ref('empty'),
    frame: ref('frame', GameSprite),
    icon: ref('icon', GameSprite),
    classIcon: ref('classIcon', GameSprite),
    stars: ref('StarBar', StarBar),
    nameLabel: ref('slotName', GameLabel),
    power: ref('power', RollNumberLabel),
    level: ref('level', RollNumberLabel),
    capLabel: ref('cap', GameLabel),
    bar: ref('levelBar', ProgressBarEx),
    levelBtn: ref('levelBtn', ColorCostBtn),
    glow: ref('glow'),
    slotMark: ref('slotMark'),
    selfModel: ref('selfModel', SpineModelComponent),
    levelDot: ref('levelDot'),
    improveDot: ref('improveDot'),
  }),
  node(
    'filled',
    outlined('slotName', '', { at: [-206, 42], size: [340, 38], ...left, fontSize: 30 }),
    node('power', { at: [-206, 4], anchor: [0, 0.5], color: GOLD }, comp(RollNumberLabel, { fontSize: 24 }), outline()),
    node(
      'levelBar',
      { at: [BAR / 2 - 206, -38], size: [BAR + 8, 30] },
      plate('ui/common/bar_bg'),
      comp(ProgressBarEx, { bar: ref('levelFill'), length: BAR }),
      node('levelFill', { at: [-BAR / 2, 0], size: [0, 22], anchor: [0, 0.5] }, plate('ui/common/bar_green')),
      node(
        'level',
        { at: [14, 0], anchor: [1, 0.5] },
        comp(RollNumberLabel, { fontSize: 24, decimals: 0, prefix: 'Lv.' }),
        outline(),
      ),
      outlined('cap', '', { at: [12, 0], ...left, fontSize: 24 }),
    ),
    heroPart,
    selfPart,
    dot('improveDot', -226, 52),
    node(
      'glow',
      { at: [244, 0], scale: [1.1, 0.7] },
      comp(SpinePlayer, { source: ResPath.effectPath('btn_light_purple'), defaultAction: 'idle' }),
    ),
    levelBtn,
  ),
  node(
    'empty',
    { opacity: 150 },
    node('place', { at: [-276, 0], size: [100, 100] }, plate('ui/common/cell_empty')),
    text('emptyText', '空位', { at: [-206, 0], ...left, fontSize: 26, color: MUTED }),
  ),
);

const team = scrollList('team', { size: [ROW[0], 860] }, { type: 'vertical', spacingY: 5 }, slot, {
  itemClassName: 'TeamSlotCell',
});
team.components.push(fill());

const door = (name: string, caption: string, icon: string): PrefabNode =>
  node(
    name,
    { size: [110, 108] },
    comp(ColorBtn),
    node(`${name}Icon`, { at: [0, 12] }, picture(icon)),
    outlined(`${name}Text`, caption, { at: [0, -40], fontSize: 24 }),
  );

/** Below lies the menu of the main screens. */
const MENU = 122;

export default node(
  'HeroMainView',
  { size: [720, 1280] },
  fill(),
  background('ui/bg/bg_hero_dusk'),
  node('head', { size: [420, 76] }, fill({ top: 12 }), titleBar('灵将')),
  node('price', { size: [720, 44] }, fill({ top: 98 }), costList('costs')),
  node('field', { size: [ROW[0], 860] }, fill({ top: 152, bottom: MENU + 122 }), team),
  node(
    'doors',
    { size: [0, 112] },
    fill({ bottom: MENU + 4 }),
    comp(Layout, { type: 'horizontal', resizeMode: 'container', spacingX: 22 }),
    door('slotBtn', '阵位', 'icon/formation'),
    door('heroBtn', '全部灵将', 'icon/hero'),
    door('teamBtn', '布阵', 'icon/team'),
    door('handbookBtn', '图鉴', 'icon/book'),
    door('bagBtn', '背包', 'icon/bag'),
  ),
);

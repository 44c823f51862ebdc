import { ResPath } from '../../core/res/ResPath';
import { ProgressBar } from '../../engine/components/ProgressBar';
import { comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { costList } from '../../ui/common/cost/costPrefabs';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { progressBar } from '../../ui/prefabs/bars';
import { button, iconButton } from '../../ui/prefabs/buttons';
import { MUTED } from '../../ui/prefabs/colors';
import { columnPopup, panel } from '../../ui/prefabs/frames';
import { column, row } from '../../ui/prefabs/layouts';
import { layoutList } from '../../ui/prefabs/lists';
import { picture, plate } from '../../ui/prefabs/pictures';
import { tabBar } from '../../ui/prefabs/tabs';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { RollNumberLabel } from '../../ui/widgets/RollNumberLabel';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { ToyLockAttrItem } from './ToyLockAttrItem';
import { ToyRefineAttrItem } from './ToyRefineAttrItem';

const WIDTH = 624;
const SLOT = [WIDTH, 72] as const;

/** What every `ToySlotItem` shows. */
const labels = (name: string) => ({
  nameLabel: ref(`${name}Name`, GameLabel),
  ceilingLabel: ref(`${name}Ceiling`, GameLabel),
  noteLabel: ref(`${name}Note`, GameLabel),
  shine: ref(`${name}Shine`, SpinePlayer),
});
const shine = (name: string): PrefabNode =>
  node(`${name}Shine`, { active: false }, comp(SpinePlayer, { source: ResPath.effectPath('reforge_burst_gold') }));

const lockSlot = node(
  'lock',
  { size: SLOT },
  plate('ui/common/row'),
  comp(ToyLockAttrItem, {
    ...labels('lock'),
    valueLabel: ref('lockValue', GameLabel),
    lockBtn: ref('lockBtn', ScaleButton),
    lockSprite: ref('lockBtn', GameSprite),
    lockLabel: ref('lockText', GameLabel),
  }),
  text('lockName', '', { at: [-290, 0], size: [150, 40], fontSize: 26, ...left }),
  text('lockValue', '', { at: [-136, 0], size: [120, 40], fontSize: 26, ...left }),
  text('lockCeiling', '', { at: [-14, 0], size: [130, 40], fontSize: 20, ...left }),
  text('lockNote', '', { at: [-290, 0], fontSize: 24, color: MUTED, ...left }),
  text('lockText', '', { at: [162, 0], fontSize: 22 }),
  node('lockBtn', { at: [246, 0], size: [96, 48] }, comp(ScaleButton), comp(GameSprite, { sizeMode: 'custom' })),
  shine('lock'),
);

const refineSlot = node(
  'refine',
  { size: SLOT },
  plate('ui/common/row'),
  comp(ToyRefineAttrItem, {
    ...labels('refine'),
    valueLabel: ref('refineValue', RollNumberLabel),
    touchable: true,
    bar: ref('refineBar', ProgressBar),
    percentLabel: ref('value', GameLabel),
    box: ref('refineBox'),
    tick: ref('refineTick'),
  }),
  text('refineName', '', { at: [-290, 0], size: [150, 40], fontSize: 26, ...left }),
  node(
    'refineValue',
    { at: [-136, 0], anchor: [0, 0.5] },
    comp(RollNumberLabel, { fontSize: 26, horizontalAlign: 'left', prefix: '+' }),
  ),
  progressBar('refineBar', { at: [62, 0], size: [150, 30] }),
  text('refineCeiling', '', { at: [146, 0], size: [100, 40], fontSize: 20, ...left }),
  text('refineNote', '', { at: [-290, 0], fontSize: 24, color: MUTED, ...left }),
  node('refineBox', { at: [276, 0] }, picture('ui/common/checkbox'), node('refineTick', picture('ui/common/tick'))),
  shine('refine'),
);

const slots = (name: string, cell: PrefabNode) =>
  layoutList(name, { size: [WIDTH, 0] }, { type: 'vertical', spacingY: 6 }, cell);

export default columnPopup(
  'ToyReforgePopup',
  '',
  { width: 680, spacing: 14 },
  panel(
    'stage',
    { size: [WIDTH, 256] },
    node(
      'glow',
      { at: [0, 46], scale: 0.9 },
      comp(SpinePlayer, { source: ResPath.effectPath('target_light_gold'), defaultAction: 'idle' }),
    ),
    itemIcon('toyItem', { at: [0, 46], scale: 1.2 }, { showNum: false, showLevel: false }),
    outlined('toyName', '', { at: [0, -48], fontSize: 28 }),
    costList('held', { at: [0, -96] }),
    iconButton('helpBtn', 'ui/common/btn_help', { at: [276, 90] }),
  ),
  tabBar('tabbar', { tab: [200, 64] }),
  node(
    'reforging',
    { size: [WIDTH, 0] },
    column(12),
    slots('lockSlots', lockSlot),
    costList('reforgePrice'),
    node(
      'reforgeButtons',
      { size: [0, 76] },
      row(16),
      button('clearBtn', '清除属性', { size: [170, 72], color: 'red', fontSize: 26 }),
      button('reforgeBtn', '洗 炼', { size: [220, 76], color: 'green', fontSize: 32 }),
      button('exchangeBtn', '属性置换', { size: [170, 72], color: 'blue', fontSize: 26 }),
    ),
  ),
  node(
    'refining',
    { active: false, size: [WIDTH, 0] },
    column(12),
    slots('refineSlots', refineSlot),
    costList('refinePrice'),
    button('refineBtn', '精 炼', { size: [220, 76], color: 'green', fontSize: 32 }),
  ),
);

/*
 * Lays out the potential panel: the attribute bars on the left, the bonuses of the level on the
 * right, and the material with the action buttons at the bottom. Each list gets one template node,
 * whose item component finds its labels and bars through `ref` by node name. The panel's own class
 * looks its parts up by name as well, so a renamed node has to be renamed there too.
 */
import { ResPath } from '../../core/res/ResPath';
import { ProgressBar } from '../../engine/components/ProgressBar';
import { comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { button, costButton, iconButton } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { panel } from '../../ui/prefabs/frames';
import { row } from '../../ui/prefabs/layouts';
import { layoutList, scrollList } from '../../ui/prefabs/lists';
import { plate, sprite } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { PANEL } from './growthPrefabs';
import { PotentialAttrItem } from './PotentialAttrItem';
import { PotentialBonusItem } from './PotentialBonusItem';

/**
 * Width and height of one attribute row. The `attrs` list takes its width from here, so the two
 * stay equal.
 */
const ROW = [430, 54] as const;
/**
 * The fill keeps a margin of 4 on every side: it is at most 212 - 8 = 204 long and 22 - 8 = 14
 * high. Its left edge stands at 4 - 212 / 2 = -102 from the middle of the bar, so a full one ends
 * at 102.
 */
const BAR = [212, 22] as const;

/**
 * Both effects of a row play the same spine and differ only in place and action. They start
 * inactive, and `PotentialAttrItem` gets them through its `effects`.
 */
const effect = (name: string, x: number, action: string): PrefabNode =>
  node(
    name,
    { at: [x, 0], scale: 0.32, active: false },
    comp(SpinePlayer, { source: ResPath.effectPath('trained_gold'), defaultAction: action }),
  );

/**
 * The template of one attribute. The node `bar` is referred to twice: `ProgressBar` stretches it,
 * and `PotentialAttrItem` gets its sprite. It is anchored at its left edge, so that it grows to
 * the right only. The texts are empty here because the item fills them.
 */
const attrBar: PrefabNode = node(
  'attr',
  { size: ROW },
  comp(PotentialAttrItem, {
    progress: ref('bar_att', ProgressBar),
    bar: ref('bar', GameSprite),
    icon: ref('attrIcon', GameSprite),
    nameLabel: ref('attrName', GameLabel),
    curLabel: ref('lab_cur', GameLabel),
    maxLabel: ref('lab_max', GameLabel),
    gainLabel: ref('lab_add', GameLabel),
    effects: [ref('iconEffect', SpinePlayer), ref('barEffect', SpinePlayer)],
  }),
  sprite('attrIcon', { at: [-194, 0], size: [38, 38] }),
  text('attrName', '', { at: [-168, 0], fontSize: 24, ...left }),
  node(
    'numbers',
    { at: [4, 12], size: [0, 30] },
    row(-4),
    outlined('lab_cur', '', { fontSize: 22 }),
    outlined('lab_max', '', { fontSize: 22 }),
  ),
  node(
    'bar_att',
    { at: [4, -14], size: BAR },
    plate('ui/common/bar_bg'),
    comp(ProgressBar, { bar: ref('bar'), length: BAR[0] - 8 }),
    node(
      'bar',
      { at: [4 - BAR[0] / 2, 0], size: [0, BAR[1] - 8], anchor: [0, 0.5] },
      comp(GameSprite, { type: 'sliced', sizeMode: 'custom' }),
    ),
  ),
  outlined('lab_add', '', { at: [118, 0], size: [92, 36], fontSize: 24, color: '#92F245', ...left }),
  effect('iconEffect', -194, 'ui_cwqn'),
  effect('barEffect', 4, 'idle'),
);

/**
 * The training buttons, `btn_lv` and `maxLabel` overlap at the bottom, so `HeroPotentialPanel` has
 * to switch them: one state of the hero shows the pair, another the level button, the last one the
 * label. The names `train1Btn` and `train10Btn` are put together there from the number of
 * trainings, so a change of that number needs a change here. `attrs` has height 0 and hangs from
 * its top edge, which keeps the first row in place however many follow.
 */
export default node(
  'HeroPotentialPanel',
  { size: PANEL },
  outlined('lab_lv', '', { at: [-324, 196], fontSize: 30, color: GOLD, ...left }),
  iconButton('helpBtn', 'ui/common/btn_help', { at: [316, 196], scale: 0.8 }),
  button('btnEx', '转换碎片', { at: [214, 196], size: [136, 52], color: 'blue', fontSize: 24 }),
  layoutList(
    'attrs',
    { at: [-112, 158], size: [ROW[0], 0], anchor: [0.5, 1] },
    { type: 'vertical', spacingY: 4 },
    attrBar,
  ),
  panel(
    'bonusPanel',
    { at: [220, 44], size: [220, 228] },
    text('bonusTitle', '潜能加成', { at: [0, 90], fontSize: 22, color: MUTED }),
    scrollList(
      'bonuses',
      { at: [0, -18], size: [200, 176] },
      { type: 'vertical' },
      node(
        'bonus',
        { size: [200, 40] },
        comp(PotentialBonusItem, { label: ref('lab_att', GameLabel) }),
        text('lab_att', '', { size: [190, 36], fontSize: 24 }),
      ),
      { itemClassName: 'PotentialBonusItem', emptyTip: ref('noBonus') },
    ),
    text('noBonus', '暂无加成', { fontSize: 24, color: MUTED }),
  ),
  node(
    'material',
    { at: [-276, -176], size: [100, 100] },
    sprite('itemBg', { size: [84, 84] }),
    sprite('itemIcon', { size: [68, 68] }),
    outlined('itemNum', '', { at: [0, -46], size: [110, 30], fontSize: 22 }),
  ),
  costButton('train1Btn', '培养', { at: [-86, -176], size: [220, 96], color: 'green', fontSize: 28 }),
  costButton('train10Btn', '培养10次', { at: [160, -176], size: [220, 96], fontSize: 28 }),
  costButton('btn_lv', '突破', { at: [36, -176], size: [280, 96], color: 'purple', fontSize: 28 }),
  outlined('maxLabel', '潜能已满级', { at: [0, -176], fontSize: 34, color: GOLD }),
);

import { Layout } from '../../../engine/components/Layout';
import { Mask } from '../../../engine/components/Mask';
import { ScrollView } from '../../../engine/components/ScrollView';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../../engine/prefab';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import type { EffectIconItem } from '../../../ui/common/item/EffectIconItem';
import { effectIcon } from '../../../ui/common/item/itemPrefabs';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { progressBar } from '../../../ui/prefabs/bars';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD, MUTED, PALE } from '../../../ui/prefabs/colors';
import { fill } from '../../../ui/prefabs/layouts';
import { scrollList } from '../../../ui/prefabs/lists';
import { plate, sprite } from '../../../ui/prefabs/pictures';
import { left, outlined, text } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ICON_STEP, PassRowItem } from './PassRowItem';

const ROW = [640, 116] as const;
const ICON = 0.74;
/** Where the columns begin: free things, the level, things of the pass. */
const both = { free: -306, level: -98, paid: -52 };
/** A pass without free things. */
const paidOnly = { free: 0, level: -272, paid: -222 };
const BUTTON = 252;

/** As far as the next column. */
const icons = (name: string, x: number, end: number): PrefabNode => {
  const place = { size: [end - x, ROW[1]], anchor: [0, 0.5] } as const;
  const spacingX = ICON_STEP - ICON * 110;
  return node(
    name,
    { ...place, at: [x, 0] },
    comp(ScrollView, { vertical: false }),
    comp(LayoutListView, { itemComponentName: 'EffectIconItem' }),
    node(
      `${name}View`,
      place,
      comp(Mask),
      node(
        `${name}Content`,
        { size: [0, ROW[1]], anchor: [0, 0.5] },
        comp(Layout, { type: 'horizontal', resizeMode: 'container', spacingX, affectedByScale: true }),
        effectIcon(`${name}Icon`, { scale: ICON }),
      ),
    ),
  );
};

/** A `PassRowItem`. */
const passRow = (name: string, isFree: boolean): PrefabNode => {
  const columns = isFree ? both : paidOnly;
  return node(
    name,
    { size: ROW },
    comp(GameSprite, { type: 'sliced', sizeMode: 'custom' }),
    comp(PassRowItem, {
      bg: ref(name, GameSprite),
      freeList: isFree ? ref(`${name}Free`, LayoutListView<EffectIconItem>) : undefined,
      lb_id: ref(`${name}Id`, GameLabel),
      paidList: ref(`${name}Paid`, LayoutListView<EffectIconItem>),
      btn_get: ref(`${name}Get`, ColorBtn),
      notYet: ref(`${name}NotYet`),
    }),
    ...(isFree ? [icons(`${name}Free`, columns.free, columns.level - 32)] : []),
    node(`${name}Level`, { at: [columns.level, 0], size: [64, 64] }, plate('ui/common/shade')),
    outlined(`${name}Id`, '', { at: [columns.level, 0], size: [60, 44], fontSize: 32, color: GOLD }),
    icons(`${name}Paid`, columns.paid, BUTTON - 64),
    button(`${name}Get`, '领取', { at: [BUTTON, 0], size: [120, 56], fontSize: 24, color: 'green' }),
    text(`${name}NotYet`, '未达成', { at: [BUTTON, 0], fontSize: 22, color: MUTED }),
  );
};

/** How far the player is, and the way to get further: 84 high. */
export const passProgress = (y: number): PrefabNode[] => [
  sprite('badge', { at: [-276, y + 12], size: [64, 64] }),
  outlined('lb_use', '', { at: [-276, y - 24], size: [104, 40], fontSize: 30, color: GOLD }),
  text('lb_tip', '', { at: [-224, y + 20], size: [400, 30], fontSize: 22, color: PALE, ...left }),
  progressBar('exp', { at: [-34, y - 14], size: [380, 28] }),
  button('jumpBtn', '前往', { at: [246, y], size: [132, 60], fontSize: 24, color: 'blue' }),
];

interface TrackLook {
  /** Otherwise it stands elsewhere in the window. */
  hasProgress?: boolean;
  /** The next one stands over the purchase. */
  hasMilestone?: boolean;
  /** It has free things, too. */
  isFree?: boolean;
  /** What its rows count. */
  level?: string;
  /** From the middle to the right. */
  buyAt?: number;
}

/** Below the level: what the columns are, the rows, and the purchase at the foot. */
export function passTrack(
  props: NodeProps,
  { hasProgress = true, hasMilestone = false, isFree = true, level = '等级', buyAt = 0 }: TrackLook = {},
): PrefabNode {
  const columns = isFree ? both : paidOnly;
  const [width, height] = props.size!;
  const bottom = hasMilestone ? 232 : 96;
  const head = hasProgress ? 128 : 40;
  const caption = (name: string, label: string, x: number, color = MUTED) =>
    text(name, label, { at: [x, 20 - head / 2], fontSize: 22, color });
  const list = scrollList(
    'list',
    { size: [ROW[0], height - head - bottom] },
    { type: 'vertical', spacingY: 8 },
    passRow('row', isFree),
    { itemClassName: 'PassRowItem' },
  );
  list.components.push(fill({ top: head, bottom }));
  return node(
    'track',
    props,
    node(
      'head',
      { size: [width, head] },
      fill({ top: 0 }),
      ...(hasProgress ? passProgress(22) : []),
      ...(isFree ? [caption('freeCaption', '免费奖励', columns.free + 84)] : []),
      caption('levelCaption', level, columns.level),
      caption('paidCaption', '战令奖励', columns.paid + 84, GOLD),
    ),
    list,
    ...(hasMilestone
      ? [node('foot', { size: [width, 116] }, fill({ bottom: 100 }), passRow('milestone', isFree))]
      : []),
    node(
      'purchase',
      { size: [width, 80] },
      fill({ bottom: 6 }),
      button('btn_buy', '', { at: [buyAt, 0], size: [240, 72], color: 'green' }),
      node(
        'gp_mult',
        { at: [buyAt + 210, 0], size: [160, 44] },
        plate('ui/common/shade'),
        outlined('mult_lb', '', { size: [148, 36], fontSize: 24, color: GOLD }),
      ),
    ),
  );
}

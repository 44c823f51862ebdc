import { comp, type NodeProps, node, type PrefabNode, ref } from '../../../engine/prefab';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import type { EffectIconItem } from '../../../ui/common/item/EffectIconItem';
import { effectIcon } from '../../../ui/common/item/itemPrefabs';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { progressBar } from '../../../ui/prefabs/bars';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD, MUTED, PALE } from '../../../ui/prefabs/colors';
import { fill } from '../../../ui/prefabs/layouts';
import { layoutList, scrollList } from '../../../ui/prefabs/lists';
import { plate, sprite } from '../../../ui/prefabs/pictures';
import { left, outlined, text } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { PassRowItem } from './PassRowItem';

const ROW = [640, 116] as const;
const ICON = 0.74;
/** Where the columns begin: free things, the level, things of the pass, the button. */
const [FREE, LEVEL, PAID, BUTTON] = [-306, -98, -52, 252];

const icons = (name: string, x: number): PrefabNode =>
  layoutList(
    name,
    { at: [x, 0], anchor: [0, 0.5] },
    { type: 'horizontal', spacingX: 6, affectedByScale: true },
    effectIcon(`${name}Icon`, { scale: ICON }),
    { itemComponentName: 'EffectIconItem' },
  );

/** A `PassRowItem`. */
export const passRow = (name: string, props: NodeProps = {}): PrefabNode =>
  node(
    name,
    { ...props, size: ROW },
    comp(GameSprite, { type: 'sliced', sizeMode: 'custom' }),
    comp(PassRowItem, {
      bg: ref(name, GameSprite),
      freeList: ref(`${name}Free`, LayoutListView<EffectIconItem>),
      lb_id: ref(`${name}Id`, GameLabel),
      paidList: ref(`${name}Paid`, LayoutListView<EffectIconItem>),
      btn_get: ref(`${name}Get`, ColorBtn),
      notYet: ref(`${name}NotYet`),
    }),
    icons(`${name}Free`, FREE),
    node(`${name}Level`, { at: [LEVEL, 0], size: [64, 64] }, plate('ui/common/shade')),
    outlined(`${name}Id`, '', { at: [LEVEL, 0], fontSize: 32, color: GOLD }),
    icons(`${name}Paid`, PAID),
    button(`${name}Get`, '领取', { at: [BUTTON, 0], size: [120, 56], fontSize: 24, color: 'green' }),
    text(`${name}NotYet`, '未达成', { at: [BUTTON, 0], fontSize: 22, color: MUTED }),
  );

/** Below the level: what the columns are, the rows, and the purchase at the foot. With a milestone row over that. */
export function passTrack(props: NodeProps, { hasMilestone = false } = {}): PrefabNode {
  const [width, height] = props.size!;
  const bottom = hasMilestone ? 232 : 96;
  const head = 128;
  const list = scrollList(
    'list',
    { size: [ROW[0], height - head - bottom] },
    { type: 'vertical', spacingY: 8 },
    passRow('row'),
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
      sprite('badge', { at: [-276, 34], size: [64, 64] }),
      outlined('lb_use', '', { at: [-276, -2], fontSize: 30, color: GOLD }),
      text('lb_tip', '', { at: [-224, 42], size: [400, 30], fontSize: 22, color: PALE, ...left }),
      progressBar('exp', { at: [-34, 8], size: [380, 28] }),
      button('jumpBtn', '前往', { at: [246, 22], size: [132, 60], fontSize: 24, color: 'blue' }),
      text('freeCaption', '免费奖励', { at: [FREE + 84, -44], fontSize: 22, color: MUTED }),
      text('levelCaption', '等级', { at: [LEVEL, -44], fontSize: 22, color: MUTED }),
      text('paidCaption', '战令奖励', { at: [PAID + 84, -44], fontSize: 22, color: GOLD }),
    ),
    list,
    ...(hasMilestone ? [node('foot', { size: [width, 116] }, fill({ bottom: 100 }), passRow('milestone'))] : []),
    node(
      'purchase',
      { size: [width, 80] },
      fill({ bottom: 6 }),
      button('btn_buy', '', { size: [240, 72], color: 'green' }),
      node(
        'gp_mult',
        { at: [210, 0], size: [160, 44] },
        plate('ui/common/shade'),
        outlined('mult_lb', '', { fontSize: 24, color: GOLD }),
      ),
    ),
  );
}

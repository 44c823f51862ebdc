/*
 * Lays out the card flipping window: rules on top, two tabs below them, a board of 3 by 3 cards in
 * the middle and the buttons at the bottom. Parts are found by name through `ref`, so a renamed
 * node needs its reference renamed too.
 */
import { ResPath } from '../../../core/res/ResPath';
import { InputBlocker } from '../../../engine/components/InputBlocker';
import { comp, node, ref } from '../../../engine/prefab';
import { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { boardGrid } from '../../../ui/prefabs/boardGrid';
import { button, costButton, iconButton } from '../../../ui/prefabs/buttons';
import { GOLD, INK } from '../../../ui/prefabs/colors';
import { fill } from '../../../ui/prefabs/layouts';
import { picture, plate } from '../../../ui/prefabs/pictures';
import { tabBar } from '../../../ui/prefabs/tabs';
import { outlined, text } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { actPage } from '../../view/actPage';
import { FlipCard } from './FlipCard';

const WIDTH = 680;
/**
 * From one card to the next. With cards of 176 by 200 this leaves gaps of 40 and 12, and three
 * columns take 648 of the 680 in width.
 */
const STEP = [216, 212] as const;
const CARD = [176, 200] as const;

const card = node(
  'card',
  { size: CARD },
  comp(ScaleButton),
  comp(FlipCard, {
    back: ref('back', GameSprite),
    front: ref('front'),
    icon: ref('prize', ItemIcon),
    scoreLb: ref('score', GameLabel),
    glow: ref('glow'),
  }),
  node(
    'front',
    { size: CARD },
    plate('ui/common/panel_light'),
    node(
      'glow',
      { at: [0, 20], scale: 0.7 },
      comp(SpinePlayer, { source: ResPath.effectPath('halo_gold'), defaultAction: 'idle' }),
    ),
    itemIcon('prize', { at: [0, 20] }, { touchEnabled: false }),
    text('score', '', { at: [0, -68], fontSize: 24, color: INK }),
  ),
  node('back', { size: CARD }, comp(GameSprite, { type: 'sliced', sizeMode: 'custom' })),
);

/**
 * Hidden at first. Two tabs of 320 with 16 between them reach from -328 to 328 around the middle,
 * so x of -20 and 316 puts each mark 12 inside the right edge of its tab.
 */
const mark = (name: string, x: number) => node(name, { at: [x, 30], active: false }, picture('ui/common/red_dot'));

export default actPage(
  'ActCardFlipView',
  'snow_night',
  node(
    'rules',
    { size: [WIDTH, 220] },
    fill({ top: 10 }),
    outlined('tip', '', { at: [120, -80], size: [420, 34], fontSize: 24, color: GOLD }),
    iconButton('helpBtn', 'ui/common/btn_help', { at: [294, 64] }),
  ),
  node(
    'choice',
    { size: [WIDTH, 68] },
    fill({ top: 236 }),
    tabBar('tabs', { tab: [320, 66], spacing: 16 }),
    mark('mark1', -20),
    mark('mark2', 316),
  ),
  node(
    'controls',
    { size: [WIDTH, 104] },
    fill({ bottom: 2 }),
    button('resetBtn', '重置', { at: [-236, 0], size: [190, 76], color: 'blue' }),
    text('hint', '点击上方牌子进行翻转', { size: [230, 30], fontSize: 22 }),
    costButton('allBtn', '一键翻牌', { at: [236, 0], size: [200, 92] }),
  ),
  node(
    'table',
    { size: [WIDTH, 3 * STEP[1]] },
    fill({ top: 308, bottom: 110 }),
    boardGrid('board', { columns: 3, rows: 3, step: STEP }, card),
  ),
  node('cover', { size: [720, 1076], active: false, zIndex: 30 }, fill(), comp(InputBlocker)),
);

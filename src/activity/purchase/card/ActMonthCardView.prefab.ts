import { comp, node, ref } from '../../../engine/prefab';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import type { EffectIconItem } from '../../../ui/common/item/EffectIconItem';
import { effectIcon } from '../../../ui/common/item/itemPrefabs';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../../ui/prefabs/colors';
import { panel } from '../../../ui/prefabs/frames';
import { fill, row } from '../../../ui/prefabs/layouts';
import { layoutList } from '../../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../../ui/prefabs/pictures';
import { outlined, text } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { actPage } from '../../view/actPage';
import { ActMonthCardItem } from './ActMonthCardItem';

const SIZE = [334, 800] as const;

export default actPage(
  'ActMonthCardView',
  'month_card_dawn',
  node(
    'below',
    { size: [680, SIZE[1]] },
    fill({ top: 240 }),
    layoutList(
      'offers',
      {},
      { type: 'horizontal', spacingX: 12 },
      node(
        'offer',
        { size: SIZE },
        plate('ui/common/panel'),
        comp(ActMonthCardItem, {
          picture: ref('picture', GameSprite),
          cardName: ref('cardName', GameLabel),
          rewards: ref('rewards', LayoutListView<EffectIconItem>),
          amount: ref('amount', GameLabel),
          daysNode: ref('daysNode'),
          lb_days: ref('lb_days', GameLabel),
          btn: ref('btn', ColorBtn),
        }),
        sprite('picture', { at: [0, 214], size: [230, 336] }),
        outlined('cardName', '', { at: [0, 16], size: [300, 42], fontSize: 32, color: GOLD }),
        text('rewardsCaption', '立即获得', { at: [0, -32], fontSize: 24, color: MUTED }),
        layoutList('rewards', { at: [0, -106] }, { type: 'horizontal', spacingX: 12 }, effectIcon('reward')),
        panel(
          'daily',
          { at: [0, -224], size: [290, 84] },
          node(
            'dailyRow',
            row(8),
            outlined('dailyCaption', '每日可领', { fontSize: 24 }),
            node('ingot', { scale: 0.5 }, picture('ui/common/diamond')),
            outlined('amount', '', { fontSize: 28, color: GOLD }),
          ),
        ),
        node(
          'daysNode',
          { at: [0, -328] },
          row(8),
          outlined('daysCaption', '剩余', { fontSize: 26 }),
          outlined('lb_days', '', { fontSize: 34, color: GOLD }),
        ),
        button('btn', '', { at: [0, -328], size: [230, 76] }),
      ),
    ),
  ),
);

import { Label } from '../../../engine/components/Label';
import { comp, node, ref } from '../../../engine/prefab';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { EffectIconItem } from '../../../ui/common/item/EffectIconItem';
import { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { bind } from '../../../ui/list/ListItemRenderComponentHandler';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../../ui/prefabs/colors';
import { row } from '../../../ui/prefabs/layouts';
import { layoutList, scrollList } from '../../../ui/prefabs/lists';
import { plate, sprite } from '../../../ui/prefabs/pictures';
import { left, text } from '../../../ui/prefabs/texts';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { actListPage } from '../../view/actListPage';
import { BELOW_BANNER } from '../../view/actPage';
import { ActPeriodExchangeItem } from './ActPeriodExchangeItem';

const ROW = [680, 164] as const;

const thing = node(
  'thing',
  { size: [122, 96] },
  comp(EffectIconItem, { bindings: [bind('sign', GameSprite, 'icon'), bind('thingIcon', ItemIcon, 'vo')] }),
  sprite('sign', { at: [-46, 0], size: [32, 32] }),
  itemIcon('thingIcon', { at: [16, 0], scale: 0.8 }, { touchEnabled: true }),
);

const exchange = node(
  'exchange',
  { size: ROW },
  plate('ui/common/row'),
  comp(ActPeriodExchangeItem, {
    btn: ref('exchangeBtn', ColorBtn),
    titleLb: ref('exchangeTitle', Label),
    keyLb: ref('exchangeKey', Label),
    maxLb: ref('exchangeMax', Label),
    things: ref('things', LayoutListView<EffectIconItem>),
  }),
  text('exchangeTitle', '', { ...left, at: [-316, 56], size: [420, 34], fontSize: 26, color: GOLD }),
  layoutList('things', { at: [-330, -18], anchor: [0, 0.5] }, { type: 'horizontal' }, thing),
  node(
    'exchangeCount',
    { at: [246, 46] },
    row(2),
    text('exchangeKey', '', { fontSize: 24 }),
    text('exchangeMax', '', { fontSize: 24, color: MUTED }),
  ),
  button('exchangeBtn', '', { at: [246, -12], size: [150, 60], fontSize: 26 }),
);

const list = scrollList('list', { size: [680, 836] }, { type: 'vertical', spacingY: 8 }, exchange, {
  itemClassName: 'ActPeriodExchangeItem',
});
list.components.push(BELOW_BANNER);

export default actListPage('ActPeriodExchangeView', 'autumn_market', list);

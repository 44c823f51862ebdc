import { comp, node } from '../../engine/prefab';
import { progressBar } from '../../ui/prefabs/bars';
import { button } from '../../ui/prefabs/buttons';
import { GOLD, PALE } from '../../ui/prefabs/colors';
import { windowFrame } from '../../ui/prefabs/frames';
import { fill } from '../../ui/prefabs/layouts';
import { scrollList } from '../../ui/prefabs/lists';
import { picture } from '../../ui/prefabs/pictures';
import { tabBar } from '../../ui/prefabs/tabs';
import { left, outlined } from '../../ui/prefabs/texts';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { goodsCell } from './goodsPrefab';

const WIDTH = 660;

const goods = scrollList(
  'goods',
  { at: [0, -120], size: [WIDTH, 820] },
  { type: 'grid', spacingX: 8, spacingY: 8 },
  goodsCell('goodsItem'),
  { itemClassName: 'RechargeGoodsItem' },
);
goods.components.push(fill({ top: 350, bottom: 110 }));

export default windowFrame(
  'RechargeMarketView',
  '充值',
  node(
    'header',
    { at: [0, 412], size: [WIDTH, 227] },
    picture('ui/recharge/banner_autumn'),
    fill({ top: 114 }),
    node('treasure', { at: [216, -74], scale: 0.8 }, comp(SpinePlayer)),
    node(
      'gp_1',
      outlined('level', '', { at: [-300, 62], size: [180, 60], ...left, fontSize: 50, color: GOLD }),
      node(
        'gp_tips',
        outlined('rate', '每充值1元获得10点VIP经验', { at: [-150, 54], size: [280, 28], ...left, fontSize: 20 }),
      ),
      outlined('lb_1', '', { at: [-300, 8], size: [400, 32], ...left, fontSize: 24, color: PALE }),
      progressBar('progress', { at: [-120, -30], size: [360, 28] }),
      outlined('exp', '', { at: [-120, -30], size: [330, 24], fontSize: 20 }),
      button('privilegeBtn', 'VIP特权', { at: [-220, -78], size: [160, 52], fontSize: 24 }),
    ),
    node(
      'gp_2',
      outlined('lb_2', '', { at: [-300, 30], size: [400, 110], ...left, fontSize: 24, color: PALE }),
      outlined('lb_3', '', { at: [-300, -66], size: [400, 60], ...left, fontSize: 20, color: GOLD }),
    ),
  ),
  goods,
  node('tabs', { at: [40, -578], size: [0, 0] }, fill({ bottom: 62 }), tabBar('tabbar', { tab: [220, 72] })),
);

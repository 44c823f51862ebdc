import { node } from '../../../engine/prefab';
import { costList } from '../../../ui/common/cost/costPrefabs';
import { fill } from '../../../ui/prefabs/layouts';
import { tabBar } from '../../../ui/prefabs/tabs';
import { actList, actPage, BANNER_SIZE } from '../../view/actPage';

export default actPage(
  'ActTabExchangeView',
  'treasure_exchange',
  node(
    'aside',
    { size: BANNER_SIZE },
    fill({ top: 10 }),
    costList('owned', { at: [318, 74], anchor: [1, 0.5] }),
    tabBar('tabBar', { at: [160, -62], tab: [160, 76], fontSize: 24, iconSize: 28 }),
  ),
  actList(),
);

import { node } from '../../engine/prefab';
import { iconButton, sideButton } from '../../ui/prefabs/buttons';
import { titleBar } from '../../ui/prefabs/frames';
import { fill } from '../../ui/prefabs/layouts';
import { voidTowerMap } from './voidTowerPrefab';

export default node(
  'VoidTowerHubView',
  { size: [720, 1280] },
  fill(),
  voidTowerMap({ size: [720, 1280], tabs: 108 }, fill()),
  node('top', { size: [420, 76] }, fill({ top: 18 }), titleBar('虚空之塔')),
  node('leave', { size: [88, 88] }, fill({ left: 16, bottom: 18 }), iconButton('closeBtn', 'ui/common/btn_back')),
  node('trade', { size: [88, 96] }, fill({ right: 16, bottom: 18 }), sideButton('shop', '商店', 'icon/shop')),
);

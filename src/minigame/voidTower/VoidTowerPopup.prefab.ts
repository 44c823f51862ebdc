import { popupFrame } from '../../ui/prefabs/frames';
import { voidTowerMap } from './voidTowerPrefab';

export default popupFrame(
  'VoidTowerPopup',
  '虚空之塔',
  [700, 1180],
  voidTowerMap({ at: [0, -14], size: [660, 1110], tabs: 24 }),
);

import { GOLD } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { tabBar } from '../../ui/prefabs/tabs';
import { text } from '../../ui/prefabs/texts';
import { thingGrid } from './toyPickPrefab';

export default popupFrame(
  'ToySelectPopup',
  '',
  [680, 820],
  text('hint', '', { at: [0, 326], size: [600, 36], fontSize: 24, color: GOLD }),
  tabBar('tabBar', { at: [0, 326], tab: [220, 68] }),
  ...thingGrid(-46, 670, ''),
);

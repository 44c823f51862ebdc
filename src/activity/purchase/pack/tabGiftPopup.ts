import type { PrefabNode } from '../../../engine/prefab';
import { GOLD } from '../../../ui/prefabs/colors';
import { left, outlined } from '../../../ui/prefabs/texts';
import { packPopup, slogan } from './packNodes';

/** Of an `ActTabGiftPopup`. */
export const tabGiftPopup = (name: string, title: string, banner: string, figure: PrefabNode): PrefabNode =>
  packPopup(
    name,
    title,
    banner,
    figure,
    slogan('slogan', '超值礼包'),
    outlined('worth', '', { at: [-286, -40], fontSize: 56, color: GOLD, ...left }),
  );

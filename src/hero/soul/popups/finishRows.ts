import type { PrefabNode } from '../../../engine/prefab';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD } from '../../../ui/prefabs/colors';
import { outlined } from '../../../ui/prefabs/texts';

/** For windows that tell the end of a soul casting: what they say, and "btnSure". */
export const finishRows = (words: string): PrefabNode[] => [
  outlined('finishText', words, { fontSize: 28, color: GOLD }),
  button('btnSure', '确 定', { color: 'green' }),
];

import { teamScreen } from '../../../battle/formation/edit/teamScreenPrefab';
import { heroPickCell } from '../../../battle/formation/pick/heroPickCellPrefab';
import type { PrefabNode } from '../../../engine/prefab';
import { button } from '../../../ui/prefabs/buttons';
import { PALE } from '../../../ui/prefabs/colors';
import { outlined } from '../../../ui/prefabs/texts';

/** Who stands against the demons. */
export const invasionTeamScreen = (name: string, title: string): PrefabNode =>
  teamScreen(name, title, {
    scenery: 'ui/bg/bg_demon_meadow',
    cell: heroPickCell(),
    facts: [outlined('tip', '', { size: [680, 40], fontSize: 26, color: PALE })],
    foot: [
      button('okBtn', '开始挑战', { at: [40, 0], size: [240, 76] }),
      button('talentBtn', '天 赋', { at: [260, 0], size: [140, 76], color: 'blue' }),
    ],
  });

import layer from '../../battle/view/scene/BattleLayer.prefab';
import { GOLD } from '../../ui/prefabs/colors';
import { outlined } from '../../ui/prefabs/texts';

/** The usual picture of a battle, and the floor for which it is. */
export default {
  ...layer,
  children: [...layer.children, outlined('floorLabel', '', { at: [0, 460], fontSize: 26, color: GOLD })],
};

import { sidesBar } from '../../battle/view/hud/hudPrefabs';
import { watchedField } from '../../battle/view/scene/watchedField';
import { GOLD } from '../../ui/prefabs/colors';
import { outlined } from '../../ui/prefabs/texts';

const floorLabel = outlined('floorLabel', '', { at: [0, 460], fontSize: 26, color: GOLD });

export default watchedField('TowerBattleLayer', 'ui/bg/bg_night_meadow', sidesBar('TowerBattleLayer'), floorLabel);

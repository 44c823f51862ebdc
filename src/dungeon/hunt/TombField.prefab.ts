import { sidesBar } from '../../battle/view/hud/hudPrefabs';
import { watchedField } from '../../battle/view/scene/watchedField';

export default watchedField('TombField', 'ui/bg/bg_tomb_ground', sidesBar('TombField'));

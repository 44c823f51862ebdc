import { sidesBar } from '../../battle/view/hud/hudPrefabs';
import { watchedField } from '../../battle/view/scene/watchedField';

export default watchedField('UnderworldField', 'ui/bg/bg_underworld_meadow', sidesBar('UnderworldField'));

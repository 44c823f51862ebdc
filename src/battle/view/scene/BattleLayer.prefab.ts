import { sidesBar } from '../hud/hudPrefabs';
import { watchedField } from './watchedField';

export default watchedField('BattleLayer', 'ui/bg/bg_spring_meadow', sidesBar('BattleLayer'));

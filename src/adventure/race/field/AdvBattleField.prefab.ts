import { endlessField } from '../../battle/endlessField';

export default endlessField('AdvBattleField', 'hangup/bg_war_meadow');

import { endlessField, HOME_GROUND } from './endlessField';

/** The adventure's battle. */
export default endlessField('HangupBattle', HOME_GROUND);

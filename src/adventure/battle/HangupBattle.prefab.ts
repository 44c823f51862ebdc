import { endlessField } from './endlessField';

/** The adventure's battle. */
export default endlessField('HangupBattle', 'hangup/bg_spring_meadow');

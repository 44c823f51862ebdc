/*
 * Reuses the layout of ToyInfoPopup under a name of its own.
 */
import choice from '../../../treasure/ToyInfoPopup.prefab';

export default { ...choice, name: 'LineupToyPickPopup' };

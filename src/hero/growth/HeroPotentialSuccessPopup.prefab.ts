/*
 * Builds the celebration of a new level of potential.
 */
import { ResPath } from '../../core/res/ResPath';
import { successWindow } from '../obtain/successPrefab';

export default successWindow('HeroPotentialSuccessPopup', ResPath.spinePath('potential_success'));

/*
 * Builds the celebration of a new grade, with the new skill below.
 */
import { ResPath } from '../../core/res/ResPath';
import { newSkill, successWindow } from '../obtain/successPrefab';

export default successWindow('HeroGradeSuccessPopup', ResPath.spinePath('gradeup_success'), {
  below: [newSkill()],
});

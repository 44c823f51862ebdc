/*
 * Builds the window for the next grade, with an extra block for the skill that it brings.
 */
import { newSkill } from '../obtain/successPrefab';
import { stepPopup } from './growthPrefabs';

export default stepPopup('HeroGradeResultPopup', '灵将进阶', '进阶', newSkill());

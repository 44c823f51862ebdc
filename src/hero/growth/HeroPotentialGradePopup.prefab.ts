/*
 * Builds the window for the next level of potential, without extra blocks.
 */
import { stepPopup } from './growthPrefabs';

export default stepPopup('HeroPotentialGradePopup', '潜能突破', '突破');

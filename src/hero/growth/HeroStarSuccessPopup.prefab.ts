/*
 * Builds the celebration of a new star from the shared star window.
 */
import { starWindow } from '../obtain/successPrefab';

export default starWindow('HeroStarSuccessPopup');

import { feedPopup } from './feedPopup';

export default feedPopup('ActFeedPopup', '中秋盛宴', 'moon_feast', 'ui/thing/moon_cake_gold');

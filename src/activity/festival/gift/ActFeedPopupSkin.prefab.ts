import { feedPopup } from './feedPopup';

export default feedPopup('ActFeedPopupSkin', '元宵盛宴', 'night_lantern', 'ui/thing/sweet_dumplings_gold');

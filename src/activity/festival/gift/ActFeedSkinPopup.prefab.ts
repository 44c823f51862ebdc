import { feedPopup } from './feedPopup';

export default feedPopup('ActFeedSkinPopup', '端午盛宴', 'lake_dragon', 'ui/thing/rice_dumpling_green');

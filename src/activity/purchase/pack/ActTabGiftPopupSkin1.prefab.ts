import { node } from '../../../engine/prefab';
import { picture } from '../../../ui/prefabs/pictures';
import { tabGiftPopup } from './tabGiftPopup';

const figure = node('figure', { at: [190, 0], scale: 0.5 }, picture('ui/thing/lantern_red'));

export default tabGiftPopup('ActTabGiftPopupSkin1', '元宵礼盒', 'lantern_night', figure);

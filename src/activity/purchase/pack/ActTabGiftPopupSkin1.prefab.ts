import { node } from '../../../engine/prefab';
import { picture } from '../../../ui/prefabs/pictures';
import { tabGiftPopup } from './tabGiftPopup';

const figure = node('figure', { at: [190, 0], scale: 1.6 }, picture('ui/icon/lantern'));

export default tabGiftPopup('ActTabGiftPopupSkin1', '元宵礼盒', 'lantern_night', figure);

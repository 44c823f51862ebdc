import { node } from '../../../engine/prefab';
import { picture } from '../../../ui/prefabs/pictures';
import { tabGiftPopup } from './tabGiftPopup';

const figure = node('figure', { at: [190, 0], scale: 1.6 }, picture('ui/icon/dragon_boat'));

export default tabGiftPopup('ActTabGiftPopupSkin2', '端午礼盒', 'dragon_lake', figure);

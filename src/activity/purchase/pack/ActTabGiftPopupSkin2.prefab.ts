import { node } from '../../../engine/prefab';
import { picture } from '../../../ui/prefabs/pictures';
import { tabGiftPopup } from './tabGiftPopup';

const figure = node('figure', { at: [190, 0], scale: 0.5 }, picture('ui/thing/paper_boat_cyan'));

export default tabGiftPopup('ActTabGiftPopupSkin2', '端午礼盒', 'dragon_lake', figure);

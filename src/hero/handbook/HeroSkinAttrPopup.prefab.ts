import { lookPopup } from './lookPopupPrefab';

export default lookPopup('HeroSkinAttrPopup', '皮 肤');

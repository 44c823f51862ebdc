import { lookPopup } from './lookPopupPrefab';

export default lookPopup('FashionAttrPopup', '时 装');

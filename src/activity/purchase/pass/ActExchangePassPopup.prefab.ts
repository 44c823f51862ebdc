import { passPopup } from './passPopupPrefab';

export default passPopup('ActExchangePassPopup');

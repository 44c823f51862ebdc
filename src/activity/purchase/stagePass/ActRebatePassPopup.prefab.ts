import { passPopup } from '../pass/passPopupPrefab';

export default passPopup('ActRebatePassPopup', { isFree: false, level: '层数' });

import { actListPopup } from '../../view/actListPage';

export default actListPopup('ActDailyBuyGiftPopup');

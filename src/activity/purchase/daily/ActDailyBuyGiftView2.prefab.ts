import { actListPage } from '../../view/actListPage';

export default actListPage('ActDailyBuyGiftView2', 'golden_daily_gift');

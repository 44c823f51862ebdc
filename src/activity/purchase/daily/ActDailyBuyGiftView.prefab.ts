import { actListPage } from '../../view/actListPage';

export default actListPage('ActDailyBuyGiftView', 'daily_gift');

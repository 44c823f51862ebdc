import { actListPage } from '../../view/actListPage';

export default actListPage('ActGiftShopView', 'gift_shop_night');

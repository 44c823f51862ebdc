import { actListPage } from '../../view/actListPage';

export default actListPage('ActFreeGiftExchangeView', 'gift_exchange');

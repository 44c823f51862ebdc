import { actListPage } from '../../view/actListPage';

export default actListPage('ActFreeGiftExchangeSkin1', 'market_street');

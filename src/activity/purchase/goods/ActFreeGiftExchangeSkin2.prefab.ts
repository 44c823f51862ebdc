import { actListPage } from '../../view/actListPage';

export default actListPage('ActFreeGiftExchangeSkin2', 'lantern_night');

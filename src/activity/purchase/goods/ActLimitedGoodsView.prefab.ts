import { actListPage } from '../../view/actListPage';

export default actListPage('ActLimitedGoodsView', 'gift_packs');

import { actListPage } from '../../view/actListPage';

export default actListPage('ActChargeGiftView', 'charge_treasure');

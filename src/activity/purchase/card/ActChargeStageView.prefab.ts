import { actListPage } from '../../view/actListPage';

export default actListPage('ActChargeStageView', 'charge_autumn');

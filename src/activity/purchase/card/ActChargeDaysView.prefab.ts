import { actListPage } from '../../view/actListPage';

export default actListPage('ActChargeDaysView', 'charge_spring');

import { actListPage } from '../../view/actListPage';

export default actListPage('ActPlainTaskView', 'lake');

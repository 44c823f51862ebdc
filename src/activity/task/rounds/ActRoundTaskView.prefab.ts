import { actListPage } from '../../view/actListPage';

export default actListPage('ActRoundTaskView', 'autumn');

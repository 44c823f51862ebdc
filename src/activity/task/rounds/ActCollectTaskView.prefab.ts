import { actListPage } from '../../view/actListPage';

export default actListPage('ActCollectTaskView', 'forest');

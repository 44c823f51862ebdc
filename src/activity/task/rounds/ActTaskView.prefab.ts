import { actListPage } from '../../view/actListPage';

export default actListPage('ActTaskView', 'spring');

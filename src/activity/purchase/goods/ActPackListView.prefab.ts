import { actListPage } from '../../view/actListPage';

export default actListPage('ActPackListView', 'treasure_packs');

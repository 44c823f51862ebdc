import { actListPage } from '../../view/actListPage';

export default actListPage('ActRoundPackView', 'spring_packs');

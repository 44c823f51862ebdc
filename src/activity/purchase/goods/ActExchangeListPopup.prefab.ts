import { actListPopup } from '../../view/actListPage';
import { exchangeList } from './exchangeList';

export default actListPopup('ActExchangeListPopup', exchangeList({ at: [0, -20], size: [624, 840] }));

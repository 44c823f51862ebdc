import { actPage, BELOW_BANNER } from '../../view/actPage';
import { exchangeList } from './exchangeList';

export default actPage('ActExchangeListView', 'river', exchangeList({ size: [680, 836] }, BELOW_BANNER));

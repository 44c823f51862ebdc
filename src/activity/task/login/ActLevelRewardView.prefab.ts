import { actList, actPage } from '../../view/actPage';

export default actPage('ActLevelRewardView', 'level', actList());

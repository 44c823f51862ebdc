import { sideTabsPopup } from '../../platform/community/communityPrefabs';

export default sideTabsPopup('TeamUpHallView', '');

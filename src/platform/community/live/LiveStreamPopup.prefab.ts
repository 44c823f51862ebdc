import { sideTabsPopup } from '../communityPrefabs';

export default sideTabsPopup('LiveStreamPopup', '直播');

import { communityWindow } from './communityPrefabs';

export default communityWindow('HostSidePopup', '平台福利');

import { communityWindow } from './communityPrefabs';

export default communityWindow('CommunityWelfarePopup', '社区福利');

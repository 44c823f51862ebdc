import { communityPage, posterPicture } from './communityPrefabs';

export default communityPage('HostHomeView', posterPicture('home', 800));

import { communityPage, posterPicture } from './communityPrefabs';

export default communityPage('CommunityPosterView', posterPicture('poster', 920));

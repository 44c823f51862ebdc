import { communityPage, goButton, posterPicture } from './communityPrefabs';

export default communityPage('CommunityLinkView', posterPicture('link', 800), goButton('立即前往'));

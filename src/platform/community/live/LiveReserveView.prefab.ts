import { communityPage, goButton, posterPicture } from '../communityPrefabs';

export default communityPage('LiveReserveView', posterPicture('live_preview', 800), goButton('预约直播'));

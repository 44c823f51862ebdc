import { starBoardPage } from './starBoardPage';

export default starBoardPage('ActStarBoardView', 'night_sky', 'ui/common/banner_night_sky');

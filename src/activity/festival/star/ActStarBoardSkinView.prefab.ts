import { starBoardPage } from './starBoardPage';

export default starBoardPage('ActStarBoardSkinView', 'lake_dragon', 'ui/common/banner_lake_dragon');

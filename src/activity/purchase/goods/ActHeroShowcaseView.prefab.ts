import { showcasePage } from './showcasePage';

export default showcasePage('ActHeroShowcaseView', '传说灵将，现世有缘');

import { stepPopup } from '../../hero/growth/growthPrefabs';

export default stepPopup('SummonerRankUpPopup', '唤灵师升阶', '进阶');

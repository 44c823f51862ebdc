import { invasionTeamScreen } from './invasionTeamPrefab';

export default invasionTeamScreen('CanyonFormationView', '布 阵');

import { invasionTeamScreen } from './invasionTeamPrefab';

export default invasionTeamScreen('CanyonEnterFormationView', '出战阵容');

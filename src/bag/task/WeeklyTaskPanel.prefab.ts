import { periodPage } from './taskPrefabs';

export default periodPage('WeeklyTaskPanel', '本周活跃');

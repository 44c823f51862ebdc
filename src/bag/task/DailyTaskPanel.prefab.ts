import { periodPage } from './taskPrefabs';

export default periodPage('DailyTaskPanel', '今日活跃');

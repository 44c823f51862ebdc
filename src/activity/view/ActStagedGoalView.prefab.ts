import { actListPage } from './actListPage';

export default actListPage('ActStagedGoalView', 'goals');

import { whackPage } from './whackPage';

export default whackPage('ActWhackRatView');

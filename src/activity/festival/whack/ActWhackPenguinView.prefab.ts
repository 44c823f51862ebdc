import { whackPage } from './whackPage';

export default whackPage('ActWhackPenguinView');

import { passPage } from '../pass/passPage';

export default passPage('ActAdventurePassView', { level: '关卡' });

import { passPage } from './passPage';

export default passPage('ActPassView');

import { timedButton } from './mainButton';

export default timedButton('MainActivityButton');

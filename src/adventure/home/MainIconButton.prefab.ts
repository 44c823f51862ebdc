import { mainButton } from './mainButton';

export default mainButton('MainIconButton');

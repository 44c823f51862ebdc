import { warField } from '../window/warField';

export default warField('GuildWarView');

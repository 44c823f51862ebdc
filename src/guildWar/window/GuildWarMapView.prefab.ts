import { warField } from './warField';

export default warField('GuildWarMapView');

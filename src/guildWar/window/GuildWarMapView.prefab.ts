import { warMap } from '../map/warMapPrefab';
import { warFrame } from '../warFramePrefab';
import { fieldPanels } from './fieldPanels';

export default warFrame('GuildWarMapView', 'ui/war/war_field', warMap('map'), ...fieldPanels());

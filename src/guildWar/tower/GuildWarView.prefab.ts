import { warMap } from '../map/warMapPrefab';
import { warFrame } from '../warFramePrefab';
import { fieldPanels } from '../window/fieldPanels';

export default warFrame('GuildWarView', 'ui/war/war_field', warMap('map'), ...fieldPanels());

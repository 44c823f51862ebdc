import { RegisterClass } from '../../core/base/RegisterClass';
import { sampleArgs } from '../../ui/view/samples';
import { GuildWarMapAnim } from '../map/GuildWarMapAnim';
import { sampleWar } from '../sampleWar';
import { WarFieldView } from './WarFieldView';

/** The war of the player's guild: soldiers walk, fight and fly, towers fall, and in the end a castle. */
@RegisterClass('GuildWarMapView')
export class GuildWarMapView extends WarFieldView {
  protected readonly map = new GuildWarMapAnim();
}

sampleArgs(GuildWarMapView, () => sampleWar());

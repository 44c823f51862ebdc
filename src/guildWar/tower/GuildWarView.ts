import { RegisterClass } from '../../core/base/RegisterClass';
import { sampleArgs } from '../../ui/view/samples';
import { GuildWarPhase } from '../GuildWarConst';
import { sampleWar } from '../sampleWar';
import { WarFieldView } from '../window/WarFieldView';
import { TowerFieldAnim } from './TowerFieldAnim';

/** The same war on another field; nothing leads to it yet. */
@RegisterClass('GuildWarView')
export class GuildWarView extends WarFieldView {
  protected readonly map = new TowerFieldAnim();
}

sampleArgs(GuildWarView, () => sampleWar({ phase: GuildWarPhase.Battle }));

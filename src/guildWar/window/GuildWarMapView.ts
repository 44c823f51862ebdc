import { RegisterClass } from '../../core/base/RegisterClass';
import { TimerMgr } from '../../core/time/TimerMgr';
import { sampleArgs } from '../../ui/view/samples';
import { GuildWarModule } from '../GuildWarModule';
import { GuildWarModuleEventType } from '../GuildWarModuleEventType';
import { GuildWarMapAnim } from '../map/GuildWarMapAnim';
import { sampleWar } from '../sampleWar';
import { showDueResult } from '../showDueResult';
import { WarFieldView } from './WarFieldView';

/** Seconds for which the player sees the castle fall. */
const RESULT_DELAY = 4;

/** The war of the player's guild: soldiers walk, fight and fly, towers fall, and in the end a castle. */
@RegisterClass('GuildWarMapView')
export class GuildWarMapView extends WarFieldView {
  private readonly mapNode = this.g('map');
  private readonly map = new GuildWarMapAnim();

  protected override onInit(): void {
    super.onInit();
    this.map.init(this.mapNode);
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(GuildWarModule.Ins, GuildWarModuleEventType.RoundFinished, () => {
      const timer = TimerMgr.Ins.once(RESULT_DELAY, () => showDueResult(this));
      this.untilHidden(() => TimerMgr.Ins.remove(timer));
    });
    this.map.showRoot();
    this.untilHidden(() => this.map.hide());
  }

  protected override tick(): void {
    this.map.update();
    super.tick();
  }

  protected override onDestroy(): void {
    super.onDestroy();
    this.map.dispose();
  }
}

sampleArgs(GuildWarMapView, () => sampleWar());

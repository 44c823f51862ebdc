import { TimerMgr } from '../../core/time/TimerMgr';
import { GuildWarFrame } from '../GuildWarFrame';
import { GuildWarModule } from '../GuildWarModule';
import { GuildWarModuleEventType } from '../GuildWarModuleEventType';
import type { GuildWarMapAnim } from '../map/GuildWarMapAnim';
import { showDueResult } from '../showDueResult';
import { LaneButtonPanel } from './LaneButtonPanel';
import { LaneDuelPanel } from './LaneDuelPanel';
import { RocketPanel } from './RocketPanel';
import { WarScorePanel } from './WarScorePanel';

/** Seconds for which the player sees the castle fall. */
const RESULT_DELAY = 4;

/** The war of the player's guild on its field. `warField` makes its nodes. */
export abstract class WarFieldView extends GuildWarFrame {
  protected abstract readonly map: GuildWarMapAnim;
  private readonly mapNode = this.g('map');
  private readonly panelNodes = ['warScore', 'laneDuels', 'laneButtons', 'scouting'].map(name => this.g(name));
  private readonly panels = [new WarScorePanel(), new LaneDuelPanel(), new LaneButtonPanel(), new RocketPanel()];

  protected override onInit(): void {
    this.map.init(this.mapNode);
    for (const [i, panel] of this.panels.entries()) panel.init(this.panelNodes[i]!);
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(GuildWarModule.Ins, GuildWarModuleEventType.RoundFinished, () => {
      const timer = TimerMgr.Ins.once(RESULT_DELAY, () => showDueResult(this));
      this.untilHidden(() => TimerMgr.Ins.remove(timer));
    });
    for (const part of [this.map, ...this.panels]) {
      part.showRoot();
      this.untilHidden(() => part.hide());
    }
  }

  override refresh(): void {
    super.refresh();
    for (const panel of this.panels) panel.refresh();
  }

  /** What has happened on the lanes meanwhile comes only to those who ask. */
  override redraw(): void {
    super.redraw();
    if (this.isOpen) this.onOpened();
  }

  protected override tick(): void {
    this.map.update();
    super.tick();
  }

  protected override onDestroy(): void {
    for (const part of [this.map, ...this.panels]) part.dispose();
  }
}

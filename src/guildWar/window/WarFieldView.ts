import { UIMgr } from '../../ui/view/UIMgr';
import { GuildWarPhase } from '../GuildWarConst';
import { GuildWarFrame } from '../GuildWarFrame';
import { GuildWarModule } from '../GuildWarModule';
import { GuildWarModuleEventType } from '../GuildWarModuleEventType';
import { LaneButtonPanel } from './LaneButtonPanel';
import { LaneDuelPanel } from './LaneDuelPanel';
import { RocketPanel } from './RocketPanel';
import { WarScorePanel } from './WarScorePanel';

/** A window with the field of the war, and what `fieldPanels` has over it. */
export abstract class WarFieldView extends GuildWarFrame {
  private readonly panelNodes = ['warScore', 'laneDuels', 'laneButtons', 'scouting'].map(name => this.g(name));
  private readonly panels = [new WarScorePanel(), new LaneDuelPanel(), new LaneButtonPanel(), new RocketPanel()];

  protected override onInit(): void {
    for (const [i, panel] of this.panels.entries()) panel.init(this.panelNodes[i]!);
  }

  protected override onShow(): void {
    super.onShow();
    for (const panel of this.panels) {
      panel.showRoot();
      this.untilHidden(() => panel.hide());
    }
    this.listen(GuildWarModule.Ins, GuildWarModuleEventType.PhaseChanged, (_, [, phase]: GuildWarPhase[]) => {
      if (phase !== GuildWarPhase.Adjust) closeLineupPopups();
    });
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
    super.tick();
    if (this.isShown) this.refresh();
  }

  protected override onDestroy(): void {
    for (const panel of this.panels) panel.dispose();
  }
}

/** Nobody can be moved any more. */
function closeLineupPopups(): void {
  for (const name of ['GuildWarRoutePopup', 'GuildWarRocketPopup']) UIMgr.Ins.close(name);
}

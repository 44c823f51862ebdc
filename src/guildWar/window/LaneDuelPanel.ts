import { NodePanel } from '../../ui/view/NodePanel';
import { LaneName, LaneStatus, lanes } from '../GuildWarConst';
import { GuildWarModule } from '../GuildWarModule';
import { laneDuel } from '../laneDuel';
import { LaneDuelItem } from './LaneDuelItem';

/** The duels of the lanes that still fight. */
export class LaneDuelPanel extends NodePanel {
  private readonly duels = lanes.map(lane => this.c(`duel_${LaneName[lane]}`, LaneDuelItem));

  override refresh(): void {
    for (const [i, lane] of lanes.entries()) {
      const duel = this.duels[i]!;
      duel.node.active = GuildWarModule.Ins.getLaneStatus(lane) === LaneStatus.Fighting;
      if (duel.node.active) duel.show(laneDuel(lane));
    }
  }
}

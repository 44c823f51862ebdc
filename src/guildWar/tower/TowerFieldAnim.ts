import { GuildWarPhase, LaneStatus } from '../GuildWarConst';
import { GuildWarModule } from '../GuildWarModule';
import { GuildWarMapAnim } from '../map/GuildWarMapAnim';
import { TowerSoldier } from './TowerSoldier';

const isOver = (phase: GuildWarPhase | undefined) => phase === GuildWarPhase.Account || phase === GuildWarPhase.Relax;

/** What a battle has left on the field stays there until the next round. */
export class TowerFieldAnim extends GuildWarMapAnim {
  protected override readonly soldierType = TowerSoldier;

  protected override begin(phase: GuildWarPhase): void {
    if (!isOver(phase)) super.begin(phase);
  }

  override update(): void {
    super.update();
    const war = GuildWarModule.Ins;
    if (!isOver(war.currentPhase()?.status)) return;
    for (const lane of this.lanes) {
      const result = war.getLaneResult(lane.type);
      if (result) this.enter(lane, LaneStatus.Over, result.battleResult);
    }
    const match = war.currentMatch();
    if (match) this.endRound(LaneStatus.Over, match.battleResult);
  }
}

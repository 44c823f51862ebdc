import { TimeMgr } from '../../../core/time/TimeMgr';
import { EATYE } from '../../../data/EATYE';
import { activityDotKey, RedDotKey } from '../../../data/RedDotKey';
import { drivers, type TimerId } from '../../../engine/drivers';
import { TeamUpModule } from '../../../social/team/TeamUpModule';
import { RedDotMgr } from '../../../ui/common/reddot/RedDotMgr';
import { ActHandler, type ActHooks } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import type { TeamIdleConfig, TeamIdleData } from './teamIdle';

/** The dots tell when no more comes together, and when the team lacks somebody. */
@ActDecorator(EATYE.Act372)
export class TeamIdleAct extends ActHandler {
  override viewName = 'ActTeamIdleView';
  private timer?: TimerId;

  override hooks: ActHooks<TeamIdleData> = {
    afterUpdate: () => {
      TeamUpModule.Ins.requestTeamsOnce();
      this.watch();
    },
  };

  override onBindRedDot(id: number): void {
    RedDotMgr.Ins.addDotChildren(activityDotKey(id), [RedDotKey.TeamKind3, RedDotKey.TeamKind1Act]);
    RedDotMgr.Ins.registerDotCheck(RedDotKey.TeamKind1Act, () => isFull(id));
  }

  override onRegistryReset(): void {
    drivers.clock.clear(this.timer);
  }

  private watch(): void {
    drivers.clock.clear(this.timer);
    RedDotMgr.Ins.refreshDot(RedDotKey.TeamKind1Act);
    if (!isFull(this.code)) this.timer = drivers.clock.setInterval(() => isFull(this.code) && this.watch(), 1000);
  }
}

/** More has come together than counts. */
function isFull(id: number): boolean {
  const [, , most] = ActModule.Ins.getInfo<TeamIdleConfig>(id)?.config ?? [];
  const since = ActModule.Ins.getData<TeamIdleData>(id);
  return most !== undefined && since !== undefined && TimeMgr.Ins.serverTime() - since > most;
}

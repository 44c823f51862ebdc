import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { ResPath } from '../../../core/res/ResPath';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { EATYE } from '../../../data/EATYE';
import { RedDotKey } from '../../../data/RedDotKey';
import { sampleTeams } from '../../../social/team/sampleTeams';
import { TeamUpType } from '../../../social/team/TeamUpEnum';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ItemGrid } from '../../../ui/common/item/ItemGrid';
import { dotWhileShown } from '../../../ui/common/reddot/dotWhileShown';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ProgressBarEx } from '../../../ui/widgets/ProgressBarEx';
import { ActModule } from '../../ActModule';
import type { ActArgs } from '../../view/ActWindow';
import { sampleAct } from '../../view/sampleAct';
import { sampleTeamIdle } from './sampleTeamIdle';
import { TeamActView } from './TeamActView';
import { idleRate, type TeamIdleConfig, type TeamIdleData } from './teamIdle';

/** Rewards come together while the player is away, and more of them for a larger team. */
@RegisterClass('ActTeamIdleView')
export class ActTeamIdleView extends TeamActView<TeamIdleConfig, TeamIdleData> {
  protected override readonly teamType = TeamUpType.TeamIdle;
  private readonly rate = this.c('rate', GameLabel);
  private readonly chest = this.c('chest', GameSprite);
  private readonly full = this.g('full');
  private readonly elapsed = this.c('elapsed', GameLabel);
  private readonly elapsedBar = this.c('elapsedBar', ProgressBarEx);
  private readonly rewards = this.c('rewards', ItemGrid);
  private readonly claimBtn = this.c('claimBtn', ColorBtn);

  protected override onShow(): void {
    super.onShow();
    this.listen(this.claimBtn, TouchEventType.Click, this.claim);
    this.everySecond(() => this.showTime());
    dotWhileShown(this, RedDotKey.TeamKind1Act, this.claimBtn.node);
  }

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.rewards.things = this.info?.config?.[0].map(([prize]) => prize);
    this.showTime();
  }

  protected override showTeam(): void {
    super.showTeam();
    const { config } = this.info ?? {};
    const { members } = this.teamPanel.getMyTeam()?.entry?.team ?? {};
    if (config) this.rate.string = `挂机效率：${idleRate(config, members?.length ?? 1)}%`;
  }

  // ---------------------------------------------------------------- what comes together

  private get idleSeconds(): number {
    return TimeMgr.Ins.serverTime() - (this.data ?? 0);
  }

  private showTime(): void {
    const { config } = this.info ?? {};
    if (!config || !this.data) return;
    const [, , most] = config;
    const isFull = this.idleSeconds > most;
    const seconds = Math.min(this.idleSeconds, most);
    this.elapsed.string = TimeMgr.Ins.formatHMS(seconds);
    this.elapsedBar.progress = seconds / most;
    this.chest.source = ResPath.iconPath(isFull ? 'item/chest_gold' : 'item/chest_blue');
    this.full.active = isFull;
  }

  private claim(): void {
    const [, , , least = 0] = this.info?.config ?? [];
    if (this.idleSeconds < least) toast.show(`挂机满${TimeMgr.Ins.formatDuration(least)}后才能领取`);
    else ActModule.Ins.doActionNotifyFirst({ code: this.code }, { window: this });
  }
}

sampleArgs(ActTeamIdleView, () => {
  sampleTeams();
  return sampleAct(EATYE.Act372, sampleTeamIdle, TimeMgr.Ins.serverTime() - 5 * 3600);
});

import { RegisterClass } from '../../core/base/RegisterClass';
import { ConfigUtil } from '../../core/config/ConfigUtil';
import { CostList } from '../../ui/common/cost/CostList';
import { QuickBuyMgr } from '../../ui/common/cost/QuickBuyMgr';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { DuelModule } from './DuelModule';
import { DuelPanel } from './DuelPanel';
import { DuelProxy } from './DuelProxy';
import { sampleArena } from './sampleArena';

/** The arena of the player's server. */
@RegisterClass('DuelContestView')
export class DuelContestView extends DuelPanel {
  protected override readonly recordsView = 'DuelRecordPopup';
  protected override readonly boards = { rank: 'DuelRankBoard', reward: 'DuelRewardBoard' };
  private readonly costs = this.c('costs', CostList);
  private readonly qualifyRank = this.c('qualifyRank', GameLabel);

  protected override get arena(): DuelModule {
    return DuelModule.Ins;
  }

  protected override get challengeText(): string {
    return this.arena.info?.times ? '挑 战' : '免费挑战';
  }

  override onOpen(): void {
    DuelProxy.Ins.getInfo();
    if (!this.arena.rivals) DuelProxy.Ins.refresh();
  }

  override refresh(): void {
    super.refresh();
    this.costs.setData({ data: this.arena.prices.map(([kind = 0, code = 0]) => [kind, code, true]) });
    this.qualifyRank.string = `${ConfigUtil.getConfig('crossDuelQualifyRank')}名`;
  }

  protected override requestRivals(): void {
    DuelProxy.Ins.refresh([{ showPop: true }]);
  }

  protected override canFight(): boolean {
    return !this.arena.challenging;
  }

  protected override get hasTicket(): boolean {
    const { info, ticket } = this.arena;
    return !info?.times || !ticket || ticket.hasNum > 0;
  }

  protected override buyTicket(): void {
    const { kind, code } = this.arena.ticket!;
    QuickBuyMgr.quickBuyAction(kind, code)?.();
  }

  protected override fight(targetId: number): void {
    DuelProxy.Ins.challenge({ targetId });
  }
}

sampleArgs(DuelContestView, () => void sampleArena(DuelModule.Ins));

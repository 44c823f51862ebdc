import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { BattleResult } from '../../data/BattleEnum';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import type { HeadIconComponent } from '../../player/head/HeadIconComponent';
import type { ColorBtn } from '../../ui/common/button/ColorBtn';
import { BaseItem } from '../../ui/list/BaseItem';
import { UIMgr } from '../../ui/view/UIMgr';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import { HighPVPStageType } from './championshipClock';
import { HighPVPModule } from './HighPVPModule';
import type { BetRecord } from './HighPVPMsg';

const stages: Partial<Record<HighPVPStageType, string>> = {
  [HighPVPStageType.Top32]: '32强',
  [HighPVPStageType.Top16]: '16强',
  [HighPVPStageType.Top8]: '8强',
  [HighPVPStageType.Top4]: '4强',
  [HighPVPStageType.Semifinal]: '半决赛',
  [HighPVPStageType.Finals]: '总决赛',
};

/** A bet of an earlier evening: who won the match, and what the player has won or lost. */
@RegisterClass('HighPVPHisGuessItemComp')
export class HighPVPHisGuessItemComp extends BaseItem<BetRecord> {
  @field leftHead!: HeadIconComponent;
  @field rightHead!: HeadIconComponent;
  @field nameL!: GameLabel;
  @field nameR!: GameLabel;
  @field stageLb!: GameLabel;
  @field numLb!: GameLabel;
  @field winNode!: Node;
  @field replayBtn!: ColorBtn;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.replayBtn, TouchEventType.Click, this.watch);
  }

  private get match() {
    return this.data.betInfo?.match;
  }

  override onRefresh(): void {
    const { stage, winChip, bets } = this.data;
    const { challenger, beChallenger, teamResults = [] } = this.match ?? {};
    this.leftHead.data = { base: challenger };
    this.rightHead.data = { base: beChallenger };
    this.nameL.string = challenger?.name ?? '';
    this.nameR.string = beChallenger?.name ?? '';
    this.stageLb.string = stages[stage] ?? '';
    this.numLb.string = winChip > 0 ? `+${winChip}` : String(-(bets?.first() ?? 0));
    const won = teamResults.filter(({ result }) => result === BattleResult.Win).length;
    const winner = won > teamResults.length - won ? this.leftHead : this.rightHead;
    this.winNode.x = winner.node.x;
  }

  /** One battle at once; of several the player chooses. */
  private watch(): void {
    const { challenger, beChallenger, teamResults = [], teamHeroList } = this.match ?? {};
    const [first, ...others] = teamResults;
    if (first && !others.length) HighPVPModule.Ins.matches.watchRecord(first);
    else {
      UIMgr.Ins.open('HighPVPBattleReplayView', ViewLayerType.Window, {
        leftPlayer: challenger,
        rightPlayer: beChallenger,
        teamBattleRecords: teamResults,
        teamHeroList,
        battleDt: 0,
      });
    }
  }
}

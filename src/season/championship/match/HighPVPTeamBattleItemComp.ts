import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { NumFormat } from '../../../core/text/NumFormat';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { BattleResult } from '../../../data/BattleEnum';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import type { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { LayoutListView } from '../../../ui/list/LayoutListView';
import type { GameLabel } from '../../../ui/widgets/GameLabel';
import { HighPVPModule } from '../HighPVPModule';
import type { TeamPair, TeamResult } from '../HighPVPMsg';
import { facing, powerOf } from './heroSlots';
import { BATTLE } from './matchPhase';

export interface TeamBattle {
  teams: TeamPair;
  /** None before they have fought. */
  battleRecord?: TeamResult;
  /** When the first teams of the match begin; 0 is long ago. */
  battleDt: number;
}

const MARK_X = 71;

/** Two teams of a match, with their battle once it is over. */
@RegisterClass('HighPVPTeamBattleItemComp')
export class HighPVPTeamBattleItemComp extends BaseItem<TeamBattle> {
  @field teamString!: GameLabel;
  @field leftNameAndRank!: GameLabel;
  @field rightNameAndRank!: GameLabel;
  @field heroContent!: LayoutListView;
  @field winTagNode!: Node;
  @field loseTagNode!: Node;
  @field replayBtn!: ColorBtn;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.replayBtn, TouchEventType.Click, () => {
      const { battleRecord } = this.data;
      if (battleRecord) HighPVPModule.Ins.matches.watchRecord(battleRecord);
    });
  }

  /** The teams fight one after the other. */
  override onRefresh(): void {
    const { teams, battleRecord, battleDt } = this.data;
    this.teamString.string = `${NumFormat.toChineseNumber(teams.teamId)}队`;
    this.leftNameAndRank.string = NumFormat.formatNum(powerOf([teams.challengerTeam]), '战力：');
    this.rightNameAndRank.string = NumFormat.formatNum(powerOf([teams.beChallengerTeam]), '战力：');
    this.heroContent.items = facing(teams);
    const isOver = TimeMgr.Ins.serverTime() - battleDt > BATTLE * teams.teamId;
    const result = isOver ? battleRecord?.result : undefined;
    this.replayBtn.node.active = result !== undefined;
    this.winTagNode.active = this.loseTagNode.active = result === BattleResult.Win || result === BattleResult.Lose;
    this.winTagNode.x = result === BattleResult.Win ? -MARK_X : MARK_X;
    this.loseTagNode.x = -this.winTagNode.x;
  }
}

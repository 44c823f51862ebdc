import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { NumFormat } from '../../../core/text/NumFormat';
import { BattleResult } from '../../../data/BattleEnum';
import { HeadIconComponent } from '../../../player/head/HeadIconComponent';
import { RoleModule } from '../../../player/RoleModule';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { PopupView } from '../../../ui/view/PopupView';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { HighPVPStageType } from '../championshipClock';
import { HighPVPModule } from '../HighPVPModule';
import { buildMatchRows, type MatchRow } from '../matchRows';
import { sampleChampionship } from '../sampleChampionship';
import type { HighPVPTeamBattleItemComp } from './HighPVPTeamBattleItemComp';
import { powerOf } from './heroSlots';
import { playerLine } from './playerLine';

type Args = Pick<MatchRow, 'leftPlayer' | 'rightPlayer' | 'teamBattleRecords' | 'teamHeroList' | 'battleDt'>;

/** A match in which several teams fight: each of its battles can be watched. */
@RegisterClass('HighPVPBattleReplayView')
export class HighPVPBattleReplayView extends PopupView<Args> {
  private readonly list = this.c('list', ScrollListView<HighPVPTeamBattleItemComp>);
  private readonly heads = ['leftHead', 'rightHead'].map(name => this.c(name, HeadIconComponent));
  private readonly names = ['leftName', 'rightName'].map(name => this.c(name, GameLabel));
  private readonly powers = ['leftPower', 'rightPower'].map(name => this.c(name, GameLabel));
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  override refresh(): void {
    const { leftPlayer, rightPlayer, teamBattleRecords, teamHeroList = [], battleDt } = this.args;
    const sides = [
      { player: leftPlayer, teams: teamHeroList.map(({ challengerTeam }) => challengerTeam) },
      { player: rightPlayer, teams: teamHeroList.map(({ beChallengerTeam }) => beChallengerTeam) },
    ];
    sides.forEach(({ player, teams }, i) => {
      this.heads[i]!.data = { base: player };
      this.names[i]!.string = playerLine(player, i > 0);
      this.powers[i]!.string = NumFormat.formatNum(powerOf(teams));
    });
    const inOrder = [...teamHeroList].sort((a, b) => a.teamId - b.teamId);
    this.list.updateItems(
      inOrder.map(teams => ({
        teams,
        battleRecord: teamBattleRecords.find(({ teamId }) => teamId === teams.teamId),
        battleDt,
      })),
    );
  }
}

sampleArgs(HighPVPBattleReplayView, () => {
  sampleChampionship();
  const roleId = RoleModule.Ins.info?.roleId ?? 100_001;
  const { answer } = HighPVPModule.Ins.matches.getRecords(roleId, HighPVPStageType.Top8)!;
  const rows = buildMatchRows(answer, roleId);
  const [won] = rows[0]!.teamBattleRecords;
  const results = [BattleResult.Win, BattleResult.Lose, BattleResult.Win];
  const teamBattleRecords = results.map((result, i) => ({ ...won!, teamId: i + 1, result }));
  return { ...rows.at(-1)!, teamBattleRecords, battleDt: 0 };
});

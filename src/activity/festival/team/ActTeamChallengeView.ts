import { BattleSceneMgr } from '../../../battle/view/BattleSceneMgr';
import { BattleSceneLink } from '../../../battle/view/scene/BattleSceneLink';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { NumFormat } from '../../../core/text/NumFormat';
import { BattleType } from '../../../data/BattleType';
import { BtnColor } from '../../../data/BtnColor';
import { EATYE } from '../../../data/EATYE';
import { RedDotKey } from '../../../data/RedDotKey';
import { Color } from '../../../engine/Color';
import { LabelOutline } from '../../../engine/components/LabelOutline';
import { HeroSpine } from '../../../hero/model/HeroSpine';
import { sampleTeams } from '../../../social/team/sampleTeams';
import { TeamUpApplyEventType, TeamUpApplyPanel } from '../../../social/team/TeamUpApplyPanel';
import { TeamRole, TeamUpType } from '../../../social/team/TeamUpEnum';
import { TeamUpMembers } from '../../../social/team/TeamUpMembers';
import { TeamUpModule } from '../../../social/team/TeamUpModule';
import { TeamUpModuleEventType } from '../../../social/team/TeamUpModuleEventType';
import { TeamUpProxy } from '../../../social/team/TeamUpProxy';
import { sampleTeamFloors, type TeamFloor } from '../../../social/team/teamFloors';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { dotWhileShown } from '../../../ui/common/reddot/dotWhileShown';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActView } from '../../view/BaseActView';
import { sampleAct } from '../../view/sampleAct';
import { floorBoss } from '../floor/floorBoss';
import { floorReached, type TeamChallengeData } from './teamChallenge';
import { teamSkin } from './teamSkins';

const teamType = TeamUpType.TeamChallenge;

/** A tower of bosses for teams of three. The captain leads them into the battles, which are shown here. */
@RegisterClass('ActTeamChallengeView')
export class ActTeamChallengeView extends BaseActView<readonly TeamFloor[], TeamChallengeData> {
  private readonly ground = this.c('ground', GameSprite);
  private readonly title = this.c('title', GameSprite);
  private readonly titleText = this.c('titleText', GameLabel);
  private readonly lb_time = this.c('lb_time', GameLabel);
  private readonly effects = [1, 2, 3].map(i => this.c(`spine${i}`, SpinePlayer));
  private readonly helpBtn = this.c('helpBtn', ColorBtn);
  private readonly rewardBtn = this.c('rewardBtn', ColorBtn);

  private readonly floor = this.c('floor', GameLabel);
  private readonly boss = this.c('boss', HeroSpine);
  private readonly bossName = this.c('bossName', GameLabel);
  private readonly cleared = this.g('cleared');
  private readonly challengeBtn = this.c('challengeBtn', ColorBtn);

  private readonly teamPanel = this.c('teamPanel', TeamUpApplyPanel);
  private readonly hasTeam = this.g('hasTeam');
  private readonly teamName = this.c('teamName', GameLabel);
  private readonly power = this.c('power', GameLabel);
  private readonly members = this.c('members', TeamUpMembers);

  private readonly field = this.g('battle');
  private battle?: BattleSceneLink;

  protected override onShow(): void {
    super.onShow();
    this.listen(this.helpBtn, TouchEventType.Click, this.showHelp);
    this.listen(this.challengeBtn, TouchEventType.Click, this.challenge);
    this.listen(this.rewardBtn, TouchEventType.Click, () => {
      UIMgr.Ins.open('ActTeamFloorRewardPopup', ViewLayerType.Window, { actId: this.code });
    });
    dotWhileShown(this, RedDotKey.TeamKind1Reward, this.rewardBtn.node, { scale: 0.7 });
    this.listen(this.teamPanel, TeamUpApplyEventType.TeamStateChanged, () => this.refresh());
    this.hear(TeamUpModuleEventType.BattleOpen, this.showBattle);
    this.hear(TeamUpModuleEventType.BattleClosed, this.hideBattle);
    this.battle ??= new BattleSceneLink(BattleSceneMgr.Ins.getScene(BattleType.TeamUp));
    if (this.battle.scene.hasBattles) this.showBattle();
  }

  protected override onHide(): void {
    super.onHide();
    this.hideBattle();
  }

  protected override onDestroy(): void {
    if (!this.battle?.scene.hasBattles) this.battle?.clear(false);
    this.battle = undefined;
  }

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.showSkin();
    this.teamPanel.init({ teamType, TeamChallengeTitleStr: teamSkin(this.code).name });
    this.startCountdown(this.lb_time);
    this.showFloor();
    this.showTeam();
  }

  private showSkin(): void {
    const { name, title, label, ground, effects, bossY } = teamSkin(this.code);
    this.ground.source = ground;
    this.title.source = title.picture;
    this.title.node.y = title.y;
    this.titleText.node.opacity = label ? 255 : 0;
    if (label) {
      this.titleText.string = name;
      this.titleText.fontSize = label.fontSize;
      this.titleText.node.color = Color.fromHex(label.color);
      this.titleText.node.y = label.y;
      this.titleText.getComponent(LabelOutline)!.width = label.outline;
    }
    this.effects.forEach((effect, i) => {
      const action = effects?.[i];
      effect.node.active = action !== undefined;
      if (action) effect.play(action, true);
    });
    this.boss.node.y = bossY;
  }

  // ---------------------------------------------------------------- the tower

  private get floors(): readonly TeamFloor[] {
    return this.info?.config ?? [];
  }

  private get reached(): number {
    return floorReached(this.teamPanel.getMyTeam());
  }

  private showFloor(): void {
    const { floors, reached } = this;
    const isCleared = reached >= floors.length;
    const isCaptain = this.teamPanel.getTeamRole() === TeamRole.captain;
    this.cleared.active = isCleared;
    this.challengeBtn.color = isCaptain && !isCleared ? BtnColor.YELLOW : BtnColor.GRAY;
    this.challengeBtn.string = isCleared ? '挑战完毕' : '挑战';
    const next = Math.min(reached + 1, floors.length);
    this.floor.string = `当前层数：${next}/${floors.length}`;
    const boss = floorBoss(floors[next - 1]?.[2] ?? []);
    if (!boss) return;
    this.boss.code = boss.hero;
    this.bossName.string = `Boss.${boss.name}`;
  }

  private challenge(): void {
    const { floors, reached } = this;
    if ((this.data?.floorsDone ?? 0) > floors.length) toast.show('已通关');
    else if (this.teamPanel.getTeamRole() !== TeamRole.captain) toast.show('只有队长才能发起挑战');
    else if (reached >= floors.length) toast.show('挑战完毕');
    else TeamUpProxy.Ins.challenge({ floor: reached + 1 });
  }

  private showTeam(): void {
    const { team } = this.teamPanel.getMyTeam()?.entry ?? {};
    this.hasTeam.active = team !== undefined;
    if (!team) return;
    const power = (team.members ?? []).reduce((sum, { player }) => sum + Number(player?.power ?? 0), 0);
    this.teamName.string = team.name;
    this.power.string = NumFormat.formatNum(power);
    this.members.show(teamType);
  }

  // ---------------------------------------------------------------- its battles

  private hear(event: TeamUpModuleEventType, run: () => void): void {
    this.listen(TeamUpModule.Ins, event, (_, [type]: [BattleType]) => {
      if (type === BattleType.TeamUp) run.call(this);
    });
  }

  private showBattle(): void {
    this.field.active = true;
    if (this.battle?.isFocus) this.battle.start();
    else this.battle?.link({}, this.field);
  }

  /** It goes on out of sight. */
  private hideBattle(): void {
    this.battle?.unlink(BattleSceneMgr.Ins.battleLayer);
    this.field.active = false;
  }
}

sampleArgs(ActTeamChallengeView, () => {
  sampleTeams(teamType);
  return sampleAct(EATYE.Act370, sampleTeamFloors, { floorsDone: 3 });
});

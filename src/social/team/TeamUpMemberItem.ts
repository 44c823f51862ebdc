import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { JumpMgr } from '../../core/open/JumpMgr';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import type { PlayerBrief } from '../../net/records/PlayerBrief';
import { RoleModule } from '../../player/RoleModule';
import { SummonerRankRules } from '../../player/summoner/SummonerRankRules';
import type { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ModelActionName } from '../../ui/common/model/SpineModelComponent';
import { BaseItem } from '../../ui/list/BaseItem';
import { UIMgr } from '../../ui/view/UIMgr';
import { DoubleTap } from '../../ui/widgets/DoubleTap';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import type { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { TeamRole, type TeamUpType } from './TeamUpEnum';
import { TeamUpModule } from './TeamUpModule';

export interface TeamPlace {
  /** Without one the place is free. */
  info?: PlayerBrief;
  /** Below the name, such as a score. */
  labelStr?: string;
  teamType: TeamUpType;
}

/** A place in the player's team. A tap on a mate offers what one can do with them, on a free place to invite somebody. */
@RegisterClass('TeamUpMemberItem')
export class TeamUpMemberItem extends BaseItem<TeamPlace> {
  @field filled!: Node;
  @field empty!: Node;
  @field btnNode!: Node;
  @field lookBtn!: ColorBtn;
  @field offBtn!: ColorBtn;
  @field transferBtn!: ColorBtn;
  @field nameTxt!: GameLabel;
  @field labelTxt!: GameLabel;
  @field figure!: SpinePlayer;
  /** Whose menu it is. */
  private menuOf = 0;

  private get roleId(): number {
    return this.data.info?.roleId ?? 0;
  }

  override onEnable(): void {
    super.onEnable();
    this.closeMenu();
    this.listen(this.empty, 'touch-end', () => {
      UIMgr.Ins.open('TeamUpHallView', ViewLayerType.Window, { teamType: this.data.teamType });
    });
    this.listen(this.filled, 'touch-end', this.onTap);
    this.listen(this.lookBtn, TouchEventType.Click, () => {
      JumpMgr.Ins.jumpTo('PlayerInfoPopup', {
        roleId: this.roleId,
        arrestBlocked: false,
        blockArrestTips: '无法收灵仆',
      });
    });
    this.listen(this.offBtn, TouchEventType.Click, () => {
      TeamUpModule.Ins.kickMember({ roleId: this.roleId, teamType: this.data.teamType });
    });
    this.listen(this.transferBtn, TouchEventType.Click, () => {
      TeamUpModule.Ins.transferCaptain(this.data.teamType, this.roleId);
    });
  }

  override onRefresh(): void {
    const { info, labelStr = '' } = this.data;
    this.filled.active = info !== undefined;
    this.empty.active = !info;
    if (this.menuOf !== this.roleId) this.closeMenu();
    else this.showMenu();
    if (!info) return;
    this.nameTxt.string = info.name;
    this.labelTxt.string = labelStr;
    this.figure.source = SummonerRankRules.summonerModelPath(info.skinId);
    this.figure.play(ModelActionName.DJ, true);
  }

  closeMenu(): void {
    this.menuOf = 0;
    this.showMenu();
  }

  private onTap(): void {
    if (this.roleId === RoleModule.Ins.info?.roleId) return;
    DoubleTap.Ins.noteTurn();
    this.menuOf = this.menuOf ? 0 : this.roleId;
    this.showMenu();
  }

  /** In front of the neighbours. */
  private showMenu(): void {
    this.btnNode.active = this.menuOf > 0;
    this.node.zIndex = this.menuOf ? 1 : 0;
    if (!this.menuOf) return;
    const isCaptain = TeamUpModule.Ins.getTeamRole(this.data.teamType) === TeamRole.captain;
    this.offBtn.node.active = this.transferBtn.node.active = isCaptain;
  }
}

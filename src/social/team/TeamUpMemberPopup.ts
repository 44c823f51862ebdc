import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { avatarPath } from '../../core/res/avatar';
import { BtnColor } from '../../data/BtnColor';
import { escapeMarkup } from '../../engine/text/markup';
import type { PlayerBrief } from '../../net/records/PlayerBrief';
import { RoleModule } from '../../player/RoleModule';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { whenConfirmed } from '../../ui/common/dialog/whenConfirmed';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { sampleTeams } from './sampleTeams';
import { placesOf, TeamRole, TeamUpType } from './TeamUpEnum';
import type { MemberRow, TeamUpMemberRow } from './TeamUpMemberRow';
import { TeamUpModule } from './TeamUpModule';
import { TeamUpModuleEventType } from './TeamUpModuleEventType';

/** Places behind this one stay as they are. */
const LAST_MOVED = 3;

/** Who is in the player's team, and what its captain can do about them. */
@RegisterClass('TeamUpMemberPopup')
export class TeamUpMemberPopup extends PopupView<TeamUpType> {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  readonly list = this.c('list', ScrollListView<TeamUpMemberRow>);
  private readonly inviteBtn = this.c('inviteBtn', ColorBtn);
  private readonly transferBtn = this.c('transferBtn', ColorBtn);
  private readonly leaveBtn = this.c('leaveBtn', ColorBtn);

  private readonly heirs = this.g('heirs');
  private readonly heirPlaces = [1, 2].map(i => this.g(`heir${i}`));
  private readonly heirAvatars = [1, 2].map(i => this.c(`heirAvatar${i}`, GameSprite));
  private readonly heirNames = [1, 2].map(i => this.c(`heirName${i}`, GameLabel));
  private readonly frame = this.g('frame');
  private readonly confirmBtn = this.c('confirmBtn', ColorBtn);
  private readonly cancelBtn = this.c('cancelBtn', ColorBtn);
  /** The `roleId` of who shall lead the team. */
  private heir = 0;

  private get isCaptain(): boolean {
    return TeamUpModule.Ins.getTeamRole(this.args) === TeamRole.captain;
  }

  private get members(): PlayerBrief[] {
    const { members = [] } = TeamUpModule.Ins.getMyTeam(this.args)?.entry?.team ?? {};
    return members.flatMap(({ player }) => player ?? []);
  }

  override onOpen(): void {
    this.hideHeirs();
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.inviteBtn, TouchEventType.Click, this.invite);
    this.listen(this.transferBtn, TouchEventType.Click, this.showHeirs);
    this.listen(this.leaveBtn, TouchEventType.Click, () => TeamUpModule.Ins.quitTeam({ teamType: this.args }));
    for (const [i, place] of this.heirPlaces.entries()) this.listen(place, 'touch-end', () => this.choose(i));
    this.listen(this.confirmBtn, TouchEventType.Click, this.transfer);
    this.listen(this.cancelBtn, TouchEventType.Click, this.hideHeirs);
    this.listen(TeamUpModule.Ins, TeamUpModuleEventType.MyTeamChanged, (_, [type]: [TeamUpType]) => {
      if (type !== this.args) return;
      if (TeamUpModule.Ins.getTeamRole(type) === TeamRole.unTeam) this.close();
      else this.refresh();
    });
  }

  override refresh(): void {
    const { isCaptain } = this;
    const own = RoleModule.Ins.info?.roleId;
    const rows = this.members.map((info, i): MemberRow => {
      const isShowKick = isCaptain && info.roleId !== own;
      return { pos: i + 1, info, isShowChangePos: i !== 1, changePosFun: this.moveUp, isShowKick, kickFun: this.kick };
    });
    this.list.updateItems(rows);
    for (const button of [this.inviteBtn, this.transferBtn]) button.isGrey = !isCaptain;
    if (!this.heirs.active) return;
    if (isCaptain && this.candidates.length) this.drawHeirs();
    else this.hideHeirs();
  }

  /** The second and the third member change places with the one before them. */
  private readonly moveUp = (pos: number): void => {
    const order = this.members.map(({ roleId }) => roleId);
    const [before, own] = order.slice(pos - 2);
    if (pos > LAST_MOVED || !before || !own) return;
    order.splice(pos - 2, 2, own, before);
    TeamUpModule.Ins.setMemberOrder(this.args, order);
  };

  private readonly kick = (roleId: number, name: string): void => {
    const btnPresets = {
      cancel: { text: '取消', color: BtnColor.PURPLE },
      confirm: { text: '确认', color: BtnColor.YELLOW },
    };
    whenConfirmed({ message: `是否将${escapeMarkup(name)}逐出队伍？`, btnPresets }, () =>
      TeamUpModule.Ins.kickMember({ teamType: this.args, roleId }),
    );
  };

  private invite(): void {
    if (!this.isCaptain) toast.show('您不是队长');
    else if (this.members.length >= placesOf(this.args)) toast.show('队伍已满');
    else UIMgr.Ins.open('TeamUpHallView', ViewLayerType.Window, { teamType: this.args });
  }

  // ---------------------------------------------------------------- another captain

  /** There is room for two. */
  private get candidates(): PlayerBrief[] {
    return this.members.filter(({ roleId }) => roleId !== RoleModule.Ins.info?.roleId).slice(0, 2);
  }

  private showHeirs(): void {
    if (!this.isCaptain) toast.show('您不是队长');
    else if (this.members.length <= 1) toast.show('暂无转让对象');
    else {
      this.heir = 0;
      this.heirs.active = true;
      this.drawHeirs();
    }
  }

  /** Somebody may leave while the player chooses. */
  private drawHeirs(): void {
    const { candidates } = this;
    this.heirPlaces.forEach((place, i) => {
      const player = candidates[i];
      place.active = player !== undefined;
      if (!player) return;
      this.heirAvatars[i]!.source = avatarPath(player.avatar);
      this.heirNames[i]!.string = player.name;
    });
    const chosen = candidates.findIndex(({ roleId }) => roleId === this.heir);
    this.frame.active = chosen >= 0;
    if (chosen < 0) this.heir = 0;
    else this.frame.position = this.frame.parent!.toLocal(this.heirAvatars[chosen]!.node.toWorld());
  }

  private choose(i: number): void {
    this.heir = this.candidates[i]?.roleId ?? 0;
    this.drawHeirs();
  }

  private transfer(): void {
    if (!this.heir) {
      toast.show('请选择转移玩家');
      return;
    }
    TeamUpModule.Ins.transferCaptain(this.args, this.heir);
    this.hideHeirs();
  }

  private hideHeirs(): void {
    this.heir = 0;
    this.heirs.active = this.frame.active = false;
  }
}

sampleArgs(TeamUpMemberPopup, () => {
  sampleTeams();
  return TeamUpType.TeamIdle;
});

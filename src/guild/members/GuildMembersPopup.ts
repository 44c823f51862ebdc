import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { toast } from '../../core/open/toast';
import { TimeMgr } from '../../core/time/TimeMgr';
import { FeatureId } from '../../data/FeatureId';
import { RedDotKey } from '../../data/RedDotKey';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { HelpPopup } from '../../ui/common/help/HelpPopup';
import { RowMenu } from '../../ui/common/menu/RowMenu';
import { dotWhileShown } from '../../ui/common/reddot/dotWhileShown';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ProgressBarEx } from '../../ui/widgets/ProgressBarEx';
import { GuildBanner } from '../GuildBanner';
import { GuildOpKind, GuildPosition } from '../GuildEnum';
import { GuildModule } from '../GuildModule';
import { GuildModuleEventType } from '../GuildModuleEventType';
import type { GuildMember } from '../GuildMsg';
import { GuildPopupBase } from '../GuildPopupBase';
import { GuildProxy } from '../GuildProxy';
import { memberCount } from '../guildLook';
import { GuildLevelTable } from '../guildTables';
import { NO_NOTICE } from '../guildTexts';
import type { GuildMemberItem } from './GuildMemberItem';
import { operationLabels, operationsOn } from './memberOperations';
import { sampleMembers } from './sampleMembers';
import { sortedMembers } from './sortedMembers';

/** Of the red dots, on the buttons below the list. */
const DOT = { x: 32, y: 37 };

/** The player's guild and its members. Who has a position there runs it from here. */
@RegisterClass('GuildMembersPopup')
export class GuildMembersPopup extends GuildPopupBase {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly helpBtn = this.c('helpBtn', ColorBtn);
  private readonly banner = this.c('banner', GuildBanner);
  private readonly guildNameLb = this.c('guildNameLb', GameLabel);
  private readonly levelLb = this.c('levelLb', GameLabel);
  private readonly countLb = this.c('countLb', GameLabel);
  private readonly expBar = this.c('expBar', ProgressBarEx);
  private readonly noticeLb = this.c('noticeLb', GameLabel);
  private readonly renameBtn = this.c('renameBtn', ColorBtn);
  private readonly noticeBtn = this.c('noticeBtn', ColorBtn);
  private readonly list = this.c('members', ScrollListView<GuildMemberItem>);
  private readonly signBtn = this.c('signBtn', ColorBtn);
  private readonly signTimeLb = this.c('signTimeLb', GameLabel);
  private readonly applyBtn = this.c('applyBtn', ColorBtn);
  private readonly settingsBtn = this.c('settingsBtn', ColorBtn);
  private readonly quitBtn = this.c('quitBtn', ColorBtn);
  private readonly menu = this.c('menu', RowMenu);

  override onOpen(): void {
    this.list.scrollToIndex(0);
    GuildProxy.Ins.requestMembers();
  }

  protected override onShow(): void {
    const { MemberListLoaded, GuildInfoChanged, SelfChanged, MemberOpClicked } = GuildModuleEventType;
    this.listen(GuildModule.Ins, MemberListLoaded, () => this.refresh());
    this.listen(GuildModule.Ins, GuildInfoChanged, this.showGuild);
    this.listen(GuildModule.Ins, SelfChanged, this.showOwnRights);
    this.listen(GuildModule.Ins, MemberOpClicked, (_, [row]: [GuildMemberItem]) => this.offer(row));

    this.listen(this.signBtn, TouchEventType.Click, this.onSignIn);
    this.listen(this.noticeBtn, TouchEventType.Click, this.onNotice);
    this.leadTo('GuildRenamePopup', this.renameBtn);
    this.leadTo('GuildManageSettingsPopup', this.settingsBtn);
    this.leadTo('GuildApplyListPopup', this.applyBtn);
    this.leadTo('GuildQuitPopup', this.quitBtn);
    this.listen(this.helpBtn, TouchEventType.Click, () => {
      UIMgr.Ins.open(HelpPopup, ViewLayerType.Tooltip, { helpId: FeatureId.Guild });
    });
    this.listen(this.closeBtn, TouchEventType.Click, this.close);

    dotWhileShown(this, RedDotKey.GuildDaily, this.signBtn.node, DOT);
    dotWhileShown(this, RedDotKey.GuildApplications, this.applyBtn.node, DOT);
    this.everySecond(() => this.showTimeToSignIn());
  }

  private leadTo(view: string, button: ColorBtn): void {
    this.listen(button, TouchEventType.Click, () => UIMgr.Ins.open(view, ViewLayerType.Window));
  }

  /** Also with every new list of members: who stands in it may have another position, and so may the player. */
  override refresh(): void {
    this.menu.close();
    this.showGuild();
    this.showOwnRights();
    this.list.updateItems(sortedMembers(GuildModule.Ins.memberList));
  }

  private showGuild(): void {
    const { guild, exp = 0 } = GuildModule.Ins.guildInfo ?? {};
    if (!guild) return;
    this.banner.show(guild);
    this.guildNameLb.string = guild.name;
    this.levelLb.string = String(guild.level);
    this.countLb.string = memberCount(guild);
    this.noticeLb.string = guild.notice || NO_NOTICE;
    this.expBar.init(Number(exp), GuildLevelTable.get(guild.level)?.exp ?? 0);
  }

  private showOwnRights(): void {
    const { position = GuildPosition.None, signCount = 0 } = GuildModule.Ins.selfMember ?? {};
    for (const { node } of [this.renameBtn, this.noticeBtn]) node.active = position >= GuildPosition.ViceMaster;
    for (const { node } of [this.applyBtn, this.settingsBtn]) node.active = position >= GuildPosition.Elder;
    this.signBtn.isGrey = signCount > 0;
    this.signTimeLb.node.active = signCount > 0;
    this.showTimeToSignIn();
  }

  private showTimeToSignIn(): void {
    this.signTimeLb.string = TimeMgr.Ins.formatHMS(TimeMgr.Ins.secondsUntil([24]));
  }

  // ---------------------------------------------------------------- what the player does

  private onSignIn(): void {
    if (GuildModule.Ins.selfMember?.signCount) toast.show('今日已签到');
    else GuildProxy.Ins.signIn();
  }

  private onNotice(): void {
    if (FunctionOpenMgr.Ins.checkOpen(FeatureId.GuildNotice).allow) {
      UIMgr.Ins.open('GuildNoticePopup', ViewLayerType.Window);
    }
  }

  /** What the player may do with a member. */
  private offer({ data, operateBtn }: GuildMemberItem): void {
    const own = GuildModule.Ins.selfMember?.position ?? GuildPosition.None;
    const operations = operationsOn(own, data.position);
    if (!operations.length) {
      toast.show('只能管理职位比自己低的成员');
      return;
    }
    const labels = operations.map(kind => operationLabels[kind]!);
    this.menu.open(operateBtn.node, labels, index => this.operate(operations[index]!, data));
  }

  private operate(opKind: GuildOpKind, member: GuildMember): void {
    if (opKind === GuildOpKind.Transfer) UIMgr.Ins.open('GuildTransferConfirmPopup', ViewLayerType.Window, member);
    else GuildProxy.Ins.operate({ opKind, id: member.player?.roleId });
  }
}

sampleArgs(GuildMembersPopup, sampleMembers);

/*
 * Shows another player's record and offers mail, friendship, blacklist, sparring and catching.
 * Opening hides the content; `refresh` then asks for the record and for the relation, and the two
 * answers come back as separate events, in whatever order. Each question carries the role id and
 * the uuid of this view's root, by which answers meant for others are dropped. Friendship and
 * blacklist are not kept here but read from their modules whenever the doors are drawn or tapped.
 */
import { BattleProxy } from '../../battle/BattleProxy';
import { TeamHeroItem } from '../../battle/formation/board/TeamHeroItem';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { toast } from '../../core/open/toast';
import { ResPath } from '../../core/res/ResPath';
import { NumFormat } from '../../core/text/NumFormat';
import { FeatureId } from '../../data/FeatureId';
import { escapeMarkup } from '../../engine/text/markup';
import { GuildModule } from '../../guild/GuildModule';
import { platformPort } from '../../platform/platformPort';
import { FriendModule } from '../../social/friend/FriendModule';
import { FriendModuleEventType } from '../../social/friend/FriendModuleEventType';
import { FriendProxy } from '../../social/friend/FriendProxy';
import { MailModuleEventType } from '../../social/mail/MailEnum';
import { MailModule } from '../../social/mail/MailModule';
import { MailProxy } from '../../social/mail/MailProxy';
import { canBeCaught } from '../../social/servant/canBeCaught';
import { FriendPetModule } from '../../social/servant/FriendPetModule';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { TipsAnswer, type TipsDialogArgs } from '../../ui/common/dialog/CommonTipsDialog';
import { CodeIconComponent } from '../../ui/common/scene/CodeIconComponent';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { HeadIconComponent } from '../head/HeadIconComponent';
import { RoleModule } from '../RoleModule';
import { RoleModuleEventType } from '../RoleModuleEventType';
import type { PlayerInfo, RelationQueryR } from '../RoleMsg';
import { RoleProxy } from '../RoleProxy';
import { TitleTable } from '../title/TitleTable';
import { MasterPanel } from './MasterPanel';
import { samplePlayerInfo } from './samplePlayerInfo';

interface PlayerInfoArgs {
  roleId: number;
  /** The player can't be made a spirit servant now, for this reason. */
  arrestBlocked?: boolean;
  /**
   * Shown instead of the general refusal; an empty text counts as none.
   */
  blockArrestTips?: string;
}

/** Seconds for which a player's record is good enough. */
const FRESH = 60;

/**
 * The result is dropped, so callers go on without waiting for the window.
 */
const open = (view: string, args?: object) => void UIMgr.Ins.open(view, ViewLayerType.Window, args);

/** Another player, as everybody can see them, and what one can do with them. */
@RegisterClass('PlayerInfoPopup')
export class PlayerInfoPopup extends PopupView<PlayerInfoArgs> {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly content = this.g('content');
  private readonly head = this.c('head', HeadIconComponent);
  private readonly title = this.c('titleBadge', CodeIconComponent);
  private readonly lb_name = this.c('lb_name', GameLabel);
  private readonly lb_id = this.c('lb_id', GameLabel);
  private readonly lb_server = this.c('lb_server', GameLabel);
  private readonly lb_power = this.c('lb_power', GameLabel);
  private readonly lb_guild = this.c('lb_guild', GameLabel);
  private readonly lb_stage = this.c('lb_stage', GameLabel);
  private readonly team = this.c('team', TeamHeroItem);
  /**
   * The index is one less than the place: `slots[0]` is the button of place 1.
   */
  private readonly slots = [1, 2, 3, 4, 5].map(pos => this.c(`slot${pos}`, ScaleButton));
  private readonly master = new MasterPanel();

  private readonly btn_mail = this.c('btn_mail', ColorBtn);
  private readonly btn_friend = this.c('btn_friend', ColorBtn);
  private readonly btn_black = this.c('btn_black', ColorBtn);
  private readonly btn_spar = this.c('btn_spar', ColorBtn);
  private readonly btn_catch = this.c('btn_catch', ColorBtn);

  /** Nothing until the server has answered. */
  private player?: PlayerInfo;

  /**
   * `showMaster` writes to the nodes of the master panel, so the panel needs its root before that
   * is first called.
   */
  protected override onInit(): void {
    this.master.init(this.g('servantPanel'));
  }

  /**
   * Clears what an earlier opening has left, since the same window may be opened for somebody
   * else. The servant panel is set to "no master" as well: the record may arrive before the
   * relation, and would otherwise uncover the former player's master.
   */
  override onOpen(): void {
    this.player = undefined;
    this.content.active = false;
    this.showMaster();
  }

  protected override onShow(): void {
    const role = RoleModule.Ins;
    this.listen(role, RoleModuleEventType.playerInfo, this.onPlayer);
    this.listen(role, RoleModuleEventType.RelationAnswered, this.onRelation);
    // The handlers of the friend and blacklist doors only send requests. Captions and icons change
    // through these two events, once the modules know of the change.
    this.listen(MailModule.Ins, MailModuleEventType.BlackListChanged, this.showDoors);
    this.listen(FriendModule.Ins, FriendModuleEventType.InfoUpdated, this.showDoors);

    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.btn_mail, TouchEventType.Click, this.onMail);
    this.listen(this.btn_friend, TouchEventType.Click, this.onFriend);
    this.listen(this.btn_black, TouchEventType.Click, this.onBlack);
    this.listen(this.btn_spar, TouchEventType.Click, this.onSpar);
    this.listen(this.btn_catch, TouchEventType.Click, this.onCatch);
    // `entries` counts from 0 and hero places from 1, so the first slot calls `onHero(1)`.
    for (const [i, slot] of this.slots.entries()) this.listen(slot, TouchEventType.Click, () => this.onHero(i + 1));
    this.refresh();
  }

  /** What is known is told at once, so only who listens may ask. */
  override refresh(): void {
    // Before the view is shown nobody would hear the answers, and without a role id there is
    // nobody to ask about.
    const { roleId } = this.args;
    if (!this.isShown || !roleId) return;
    const { uuid } = this.root!;
    RoleModule.Ins.queryPlayer(roleId, 0, FRESH, uuid);
    // The player within the answer is the other side of the relation, not the one asked about. The
    // asked role id is therefore sent along and handed back to `onRelation`.
    RoleProxy.Ins.requestRelation({ roleId }, [roleId, uuid]);
  }

  /** Heads and other cards ask too. */
  private isMine(roleId: number | undefined, view: string): boolean {
    // Both have to fit. The role id drops a late answer about a player whom this same window
    // showed before; the uuid drops answers that another view has asked for.
    return roleId === this.args.roleId && view === this.root!.uuid;
  }

  // ---------------------------------------------------------------- who it is

  private onPlayer(_: RoleModule, [player, view]: [PlayerInfo, string]): void {
    // A record without a base can't be matched to the question, so it is passed over before
    // anything on the screen changes.
    const { base } = player;
    if (!base || !this.isMine(base.roleId, view)) return;
    this.player = player;
    this.content.active = true;
    this.head.data = { base };
    this.lb_name.string = base.name;
    this.lb_id.string = String(base.roleId);
    this.lb_power.string = NumFormat.formatNum(base.power);
    this.lb_stage.string = `${base.stage}关`;
    this.showHome(player);
    const title = TitleTable.get(base.title);
    // A title without a row in the table switches the badge off, so that no former title stays
    // visible.
    this.title.node.active = title !== undefined;
    this.title.setRow(title);
    this.team.showHeroes(player.heroes ?? []);
    this.showDoors();
  }

  /** Robots live wherever the player does, and may fill up the player's guild. */
  private showHome({ base }: PlayerInfo): void {
    const { roleId, serverName, guild } = base!;
    const isRobot = RoleModule.Ins.isRobot(roleId);
    const ownServer = platformPort.agent().currentServer?.s_name ?? '';
    // The player's own guild counts only for a robot found in the member list. In the other cases
    // this is undefined, and the guild of the record is used.
    const ownGuild = isRobot && GuildModule.Ins.getMember(roleId) ? GuildModule.Ins.guildInfo?.guild : undefined;
    this.lb_server.string = isRobot ? ownServer : serverName;
    // With `||` a guild whose name is empty reads as no guild too, which `??` would let through.
    this.lb_guild.string = (ownGuild ?? guild)?.name || '未加入门派';
  }

  private onHero(pos: number): void {
    const { roleId } = this.args;
    // Does nothing on an empty place or before the record has come: with heroes on 1 and 3, a tap
    // on 2 finds none.
    if (this.player?.heroes?.some(hero => hero.pos === pos)) open('HeroInfoPopup', { roleId, moduleId: 0, pos });
  }

  private onRelation(_: RoleModule, [answer, roleId, view]: [RelationQueryR, number, string]): void {
    if (this.isMine(roleId, view)) this.showMaster(answer);
  }

  private showMaster(answer?: RelationQueryR): void {
    const master = this.master.show(answer);
    // The button is hidden only from the one who is already the master. Without a master it stays,
    // and so it does under somebody else's.
    this.btn_catch.node.active = !master || master.roleId !== RoleModule.Ins.info?.roleId;
  }

  // ---------------------------------------------------------------- what one can do

  private get isFriend(): boolean {
    return FriendModule.Ins.getFriend(this.args.roleId) !== undefined;
  }

  private get isBlacklisted(): boolean {
    return MailModule.Ins.isBlacklisted(this.args.roleId);
  }

  private showDoors(): void {
    const { isFriend, isBlacklisted } = this;
    // One feature opens both mail and blacklist, so these two doors come and go together. The
    // friend door doesn't depend on it.
    const hasMail = FunctionOpenMgr.Ins.checkOpen(FeatureId.MailBlack, false).allow;
    const show = (button: ColorBtn, label: string, icon: string) =>
      button.setData({ label, icon: ResPath.iconPath(`icon/${icon}`) });
    this.btn_mail.node.active = this.btn_black.node.active = hasMail;
    show(this.btn_mail, '发送邮件', 'mail_blue');
    show(this.btn_friend, isFriend ? '删好友' : '加好友', isFriend ? 'delete_brown' : 'friend_green');
    show(this.btn_black, isBlacklisted ? '解除' : '拉黑', isBlacklisted ? 'smile_cyan' : 'banned_red');
  }

  private onMail(): void {
    // The door stays in place for a blacklisted player, and the tap tells why no mail can be
    // written.
    if (this.isBlacklisted) toast.show('对方在您的黑名单中');
    else open('MailWriteView', { info: this.player?.base });
  }

  private onFriend(): void {
    // Taken now and not in the callback: by the time the dialog is answered, `args` may belong to
    // another player.
    const friendId = this.args.roleId;
    if (!this.isFriend) {
      FriendProxy.Ins.applyFriend({ friendId });
      return;
    }
    // The name is escaped because the message is read as markup: `<b>` in a name becomes
    // `&lt;b&gt;` and is shown as typed.
    MainStateMgr.Ins.confirm<TipsDialogArgs>({
      message: `确定删除好友${escapeMarkup(this.player?.base?.name ?? '')}?`,
      clickCB: ({ kind }) => kind !== TipsAnswer.Cancel && FriendProxy.Ins.deleteFriend({ friendId }),
    });
  }

  private onBlack(): void {
    const blackId = this.args.roleId;
    if (this.isBlacklisted) MailProxy.Ins.delBlack({ blackId });
    else MailProxy.Ins.addBlack({ blackId });
  }

  private onSpar(): void {
    // The popup closes right after the request, without waiting for the fight.
    BattleProxy.Ins.fightPlayer({ roleId: this.args.roleId });
    this.close();
  }

  /**
   * The opener's reason comes first, then the stage, and a missing record counts as stage 0. A
   * refusal leaves the popup open; it closes only when one of the two servant popups takes over.
   */
  private onCatch(): void {
    const { roleId, arrestBlocked, blockArrestTips } = this.args;
    if (arrestBlocked) toast.show(blockArrestTips || '无法收灵仆');
    else if (!canBeCaught(this.player?.base?.stage ?? 0)) toast.show('对方尚未开启灵仆');
    else {
      // Against one's own master the way is to rebel, not to catch.
      if (FriendPetModule.Ins.master?.role?.roleId === roleId) open('FriendPetRebelPopup');
      else open('FriendPetCatchPopup', { roleId });
      this.close();
    }
  }
}

// The sample puts the record into `RoleModule` and gives back just the role id, the one argument
// the popup can't do without.
sampleArgs(PlayerInfoPopup, () => samplePlayerInfo());

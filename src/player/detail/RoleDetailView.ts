import { TeamHeroItem } from '../../battle/formation/board/TeamHeroItem';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { NumFormat } from '../../core/text/NumFormat';
import { TimerMgr } from '../../core/time/TimerMgr';
import { RedDotKey } from '../../data/RedDotKey';
import { GuildModule } from '../../guild/GuildModule';
import { GuildModuleEventType } from '../../guild/GuildModuleEventType';
import { HeroModule } from '../../hero/HeroModule';
import { HeroModuleEventType } from '../../hero/HeroModuleEventType';
import { WxGameAdapter } from '../../platform/adapters/WxGameAdapter';
import type { HostButton } from '../../platform/hosts/WxHost';
import { platformPort } from '../../platform/platformPort';
import { SDKMgr } from '../../platform/SDKMgr';
import { FriendPetModule } from '../../social/servant/FriendPetModule';
import { FriendPetModuleEventType } from '../../social/servant/FriendPetModuleEventType';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { CodeIconComponent } from '../../ui/common/scene/CodeIconComponent';
import { PopupView } from '../../ui/view/PopupView';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { MasterPanel } from '../card/MasterPanel';
import { HeadIconComponent } from '../head/HeadIconComponent';
import { RoleModule } from '../RoleModule';
import { RoleModuleEventType } from '../RoleModuleEventType';
import type { RelationQueryR } from '../RoleMsg';
import { RoleProxy } from '../RoleProxy';
import { SummonerModule } from '../summoner/SummonerModule';
import { SummonerModuleEventType } from '../summoner/SummonerModuleEventType';
import { TitleTable } from '../title/TitleTable';
import { accountButtons, collectCaption } from './accountButtons';

/** WeChat's own: only there may the game ask for the player's name and picture. */
interface UserButton extends HostButton {
  onTap?(listener: (answer: { userInfo?: { nickName: string; avatarUrl: string } }) => void): void;
}

/** Seconds until the window stands, so that the host's button lies over ours. */
const HOST_BUTTON_DELAY = 1.5;

/** The player's own card: who they are, and all that concerns the account. */
@RegisterClass('RoleDetailView')
export class RoleDetailView extends PopupView {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly buttons = Object.keys(accountButtons).map(name => this.c(name, ColorBtn));
  private readonly collectBtn = this.c('btn_collect', ColorBtn);
  private readonly btn_wx = this.g('btn_wx');
  private readonly head = this.c('head', HeadIconComponent);
  private readonly lb_name = this.c('lb_name', GameLabel);
  private readonly lb_id = this.c('lb_id', GameLabel);
  private readonly lb_power = this.c('lb_power', GameLabel);
  private readonly lb_guild = this.c('lb_guild', GameLabel);
  private readonly lb_stage = this.c('lb_stage', GameLabel);
  private readonly lb_server = this.c('lb_server', GameLabel);
  private readonly title = this.c('titleBadge', CodeIconComponent);
  private readonly team = this.c('team', TeamHeroItem);

  private readonly master = new MasterPanel();
  private readonly btn_servant = this.c('btn_servant', ColorBtn);

  protected override onInit(): void {
    this.master.init(this.g('servantPanel'));
  }

  override onOpen(): void {
    this.master.show();
  }

  protected override onShow(): void {
    const role = RoleModule.Ins;
    this.listen(role, RoleModuleEventType.RoleInfoChanged, () => this.refresh());
    this.listen(role, RoleModuleEventType.FrameChanged, () => this.showHead());
    this.listen(role, RoleModuleEventType.RelationAnswered, this.onRelation);
    this.listen(HeroModule.Ins, HeroModuleEventType.HeroesChanged, this.showTeam);
    this.listen(SummonerModule.Ins, SummonerModuleEventType.InfoChanged, this.showTitle);
    this.listen(GuildModule.Ins, GuildModuleEventType.GuildInfoChanged, () => this.refresh());
    this.listen(FriendPetModule.Ins, FriendPetModuleEventType.MasterChanged, this.askForMaster);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.btn_servant, TouchEventType.Click, this.onServant);
    for (const button of this.buttons) {
      this.listen(button, TouchEventType.Click, () => accountButtons[button.node.name]!.onClick());
    }
    this.showDot(RedDotKey.AvatarSettings, 'head');
    this.showDot(RedDotKey.RoleCollect, 'btn_collect');
    this.showDot(RedDotKey.RoleConditionReward, 'btn_phone');
    this.showHostButton();
    this.askForMaster();
  }

  override refresh(): void {
    const { info } = RoleModule.Ins;
    if (!info) return;
    this.showHead();
    this.lb_name.string = info.name;
    this.lb_id.string = String(info.roleId);
    this.lb_power.string = NumFormat.formatNum(info.power);
    this.lb_guild.string = GuildModule.Ins.guildInfo?.guild?.name || '未加入门派';
    this.lb_stage.string = `${platformPort.stage() ?? 0}关`;
    this.lb_server.string = platformPort.agent().currentServer?.s_name ?? '';
    this.showTitle();
    this.showTeam();
    for (const button of this.buttons) button.node.active = accountButtons[button.node.name]!.isShown?.() ?? true;
    this.collectBtn.string = collectCaption();
    if (this.isShown) this.askForMaster(); // at the opening `onShow` does
  }

  private showHead(): void {
    const clickHandler = accountButtons['btn_avatar']!.onClick;
    this.head.data = { base: RoleModule.Ins.info, clickHandler };
  }

  /** One that the tables lack is as good as none. */
  private showTitle(): void {
    const title = TitleTable.get(SummonerModule.Ins.info?.title ?? 0);
    this.title.node.active = title !== undefined;
    this.title.setRow(title);
  }

  private showTeam(): void {
    this.team.showHeroes(HeroModule.Ins.placedHeroes());
  }

  private showDot(key: RedDotKey, place: string): void {
    RedDotMgr.Ins.attachDot(key, this.g(place));
    this.untilHidden(() => RedDotMgr.Ins.detachDot(key));
  }

  // ---------------------------------------------------------------- spirit servants

  private askForMaster(): void {
    const { roleId } = RoleModule.Ins.info ?? {};
    if (roleId) RoleProxy.Ins.requestRelation({ roleId }, [roleId, this.root!.uuid]);
  }

  private onRelation(_: RoleModule, [answer, roleId, view]: [RelationQueryR, number, string]): void {
    if (roleId === RoleModule.Ins.info?.roleId && view === this.root!.uuid) this.master.show(answer);
  }

  private onServant(): void {
    if (FriendPetModule.Ins.master) UIMgr.Ins.open('FriendPetRebelPopup', ViewLayerType.Window);
    this.close();
  }

  // ---------------------------------------------------------------- the player's picture at WeChat

  private showHostButton(): void {
    const { sdk } = SDKMgr.Ins;
    this.btn_wx.active = $wechat && !$QQ;
    if (!this.btn_wx.active || !(sdk instanceof WxGameAdapter)) return;
    let button: UserButton | undefined;
    const timer = TimerMgr.Ins.once(HOST_BUTTON_DELAY, () => {
      button = sdk.createHostButton(this.btn_wx);
      button?.onTap?.(({ userInfo }) => {
        if (!userInfo) return;
        const { nickName, avatarUrl } = userInfo;
        RoleProxy.Ins.setAvatar({ kind: 0, code: 0, avatar: `wx${JSON.stringify({ nickName, avatarUrl })}` });
      });
    });
    this.untilHidden(() => {
      TimerMgr.Ins.remove(timer);
      button?.destroy();
    });
  }
}

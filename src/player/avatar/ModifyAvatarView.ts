import { BagModule } from '../../bag/BagModule';
import { BagModuleEventType } from '../../bag/BagModuleEventType';
import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { avatarPath } from '../../core/res/avatar';
import { UserCacheMgr } from '../../core/storage/UserCacheMgr';
import { TimeMgr } from '../../core/time/TimeMgr';
import { formatDuration } from '../../core/time/timeTexts';
import { BtnColor } from '../../data/BtnColor';
import { EntityType } from '../../data/EntityType';
import { RedDotKey } from '../../data/RedDotKey';
import { GetWayTable } from '../../data/tables/GetWayTable';
import { costOf } from '../../hero/growth/costOf';
import { SEEN_AVATARS } from '../../hero/HeroHandbook';
import { HeroModule } from '../../hero/HeroModule';
import { HeroSkinModule } from '../../hero/skin/HeroSkinModule';
import { sampleSkins } from '../../hero/skin/sampleSkins';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { TabBar } from '../../ui/widgets/TabBar';
import { Choices } from '../Choices';
import { AvatarFrameComponent } from '../frame/AvatarFrameComponent';
import { HeadFrameModule } from '../frame/HeadFrameModule';
import { HeadFrameTable } from '../frame/HeadFrameTable';
import { RoleModule } from '../RoleModule';
import { RoleModuleEventType } from '../RoleModuleEventType';
import { RoleProxy } from '../RoleProxy';
import { samplePlayer } from '../samplePlayer';
import { SEEN_SKINS, SummonerModule } from '../summoner/SummonerModule';
import { avatarChoices, frameChoices, type HeadChoice, wornFrame } from './headChoices';
import type { ModifyAvatarItem } from './ModifyAvatarItem';

enum Tab {
  /** Pictures. */
  Normal = 1,
  Frame = 3,
}

/** 个性设置: the picture that others see of the player, and the frame around it. */
@RegisterClass('ModifyAvatarView')
export class ModifyAvatarView extends PopupView {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly tabBar = this.c('tabBar', TabBar);
  private readonly list = this.c('choices', ScrollListView<ModifyAvatarItem>);
  private readonly btn_ope = this.c('btn_ope', ColorCostBtn);

  private readonly avatarView = this.c('avatarView', GameSprite);
  private readonly frameView = this.g('frameView');
  private readonly ownFace = this.c('ownFace', GameSprite);
  private readonly frameIcon = this.c('frameIcon', AvatarFrameComponent);
  private readonly nameLb = this.c('nameLb', GameLabel);
  private readonly conditionLb = this.c('conditionLb', GameLabel);
  private readonly timeRow = this.g('timeRow');
  private readonly time = this.c('time', GameLabel);
  private readonly wayRow = this.g('wayLbRow');
  private readonly wayLb = this.c('wayLb', GameLabel);

  private readonly choices = new Choices<HeadChoice>();
  private frame = 0;

  protected override onInit(): void {
    this.tabBar.onSelect = () => this.showTab();
    this.list.addClickHandler((_, place) => {
      this.choices.choose(place);
      this.showChoices();
    });
  }

  override onOpen(): void {
    this.tabBar.selectedIndex = Tab.Normal;
    this.tabBar.setData([
      { index: Tab.Normal, text: '头像' },
      { index: Tab.Frame, text: '头像框', notice: RedDotKey.HeadFrame, noticeParams: { showNum: false } },
    ]);
    this.showTab();
    markSeen();
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.btn_ope, TouchEventType.Click, this.onOperate);
    this.listen(HeadFrameModule.Ins, RoleModuleEventType.FrameIdChanged, this.onFrameActivated);
    this.listen(HeadFrameModule.Ins, RoleModuleEventType.FramesReplaced, this.update);
    this.listen(RoleModule.Ins, RoleModuleEventType.FrameChanged, this.onFrameWorn);
    this.listen(RoleModule.Ins, RoleModuleEventType.RoleInfoChanged, this.update);
    this.listen(BagModule.Ins, BagModuleEventType.Update, this.update);
    this.everySecond(() => this.showTime());
  }

  private get current(): HeadChoice[] {
    return this.tabBar.selectedIndex === Tab.Frame ? frameChoices() : avatarChoices();
  }

  private showTab(): void {
    this.choices.begin();
    this.list.items = [];
    this.refresh();
  }

  override refresh(): void {
    this.frame = wornFrame();
    this.choices.set(this.current);
    this.showChoices();
  }

  /** Each stays in its place. */
  private update(): void {
    this.choices.update(this.current);
    this.showChoices();
  }

  private showChoices(): void {
    this.list.updateItems(this.choices.items);
    this.showDetails(this.choices.chosen);
  }

  // ---------------------------------------------------------------- the chosen one

  private showDetails(choice: HeadChoice | undefined): void {
    const isFrame = choice?.kind === EntityType.HeadFrame;
    this.avatarView.node.active = choice !== undefined && !isFrame;
    this.frameView.active = isFrame;
    this.timeRow.active = isFrame;
    this.wayRow.active = false;
    this.btn_ope.node.active = choice !== undefined;
    this.nameLb.string = choice?.name ?? '';
    this.conditionLb.node.active = !isFrame;
    if (choice && isFrame) this.showFrame(choice);
    else if (choice) this.showAvatar(choice);
  }

  private showAvatar({ kind, picture, hint, isOwned }: HeadChoice): void {
    this.avatarView.source = avatarPath(picture);
    this.conditionLb.string = isOwned && kind !== EntityType.Item ? '' : hint;
    this.showButton('更 换');
  }

  private showFrame({ code, isOwned, isUsed, canActivate }: HeadChoice): void {
    const { jumpId = 0, consume } = HeadFrameTable.get(code) ?? {};
    this.ownFace.source = avatarPath(RoleModule.Ins.info?.avatar);
    this.frameIcon.code = code;
    const way = GetWayTable.get(jumpId);
    this.wayRow.active = way !== undefined;
    this.wayLb.string = way?.desc ?? '';
    this.showTime();
    if (isOwned) {
      this.showButton(isUsed ? '卸 下' : '更 换');
    } else {
      this.showButton('激 活', canActivate ? BtnColor.GREEN : BtnColor.GRAY);
      this.btn_ope.cost = costOf(consume);
    }
  }

  /** For how long the player has the chosen frame, or will have it. */
  private showTime(): void {
    const { kind, code } = this.choices.chosen ?? {};
    if (!code || kind !== EntityType.HeadFrame) return;
    const frame = HeadFrameModule.Ins.getFrame(code);
    if (!frame) this.time.string = HeadFrameTable.get(code)?.obtainText ?? '';
    else this.time.string = frame.expireTime ? formatDuration(frame.expireTime - TimeMgr.Ins.serverTime()) : '永久';
  }

  private showButton(text: string, color = BtnColor.GREEN): void {
    this.btn_ope.string = text;
    this.btn_ope.color = color;
    this.btn_ope.cost = undefined;
  }

  private onOperate(): void {
    const { chosen } = this.choices;
    if (!chosen) return;
    const { kind, code, picture, hint, isOwned, isUsed, canActivate } = chosen;
    const isFrame = kind === EntityType.HeadFrame;
    if (isOwned) {
      if (isFrame) RoleProxy.Ins.wearFrame({ code: isUsed ? 0 : code });
      else RoleProxy.Ins.setAvatar({ kind, code, avatar: picture });
      this.close();
    } else if (canActivate) HeadFrameModule.Ins.activateFrame(code);
    else if (isFrame) toast.show('道具不足');
    else if (kind !== EntityType.Item) toast.show(hint);
  }

  // ---------------------------------------------------------------- news

  private onFrameActivated(_: HeadFrameModule, [code]: [number]): void {
    if (this.choices.items.some(choice => choice.kind === EntityType.HeadFrame && choice.code === code)) {
      toast.show('激活成功');
    }
    this.update();
  }

  /** It is also told when it is the same as before. */
  private onFrameWorn(): void {
    const frame = wornFrame();
    if (frame !== this.frame) toast.show(frame ? '穿戴成功' : '卸下成功');
    this.frame = frame;
    this.update();
  }
}

/** The player has looked at everything that they have: until there is more, no dot tells of it. */
function markSeen(): void {
  const { AvatarHero, AvatarSummonerSkin } = RedDotKey;
  const see = (dot: RedDotKey, key: string, seen: () => string) => {
    RedDotMgr.Ins.refreshDot(dot); // works out what there is
    UserCacheMgr.Ins.setValue(key, seen());
    RedDotMgr.Ins.refreshDot(dot);
  };
  see(AvatarHero, SEEN_AVATARS, () => HeroModule.Ins.handbook.avatarKey);
  see(AvatarSummonerSkin, SEEN_SKINS, () => SummonerModule.Ins.skinSignature);
  HeroSkinModule.Ins.markSeen();
}

sampleArgs(ModifyAvatarView, () => {
  samplePlayer();
  sampleSkins();
  return undefined;
});

import { RegisterClass } from '../../core/base/RegisterClass';
import { readJson } from '../../core/base/readJson';
import { ConfigUtil } from '../../core/config/ConfigUtil';
import { TouchEventType } from '../../core/events/TouchEventType';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { toast } from '../../core/open/toast';
import { UserCacheMgr } from '../../core/storage/UserCacheMgr';
import { FeatureId } from '../../data/FeatureId';
import { RedDotKey } from '../../data/RedDotKey';
import { EditBox } from '../../engine/components/EditBox';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { TabBar } from '../../ui/widgets/TabBar';
import { checkGuildText } from '../checkGuildText';
import { GuildBanner } from '../GuildBanner';
import { GuildModule } from '../GuildModule';
import { GuildModuleEventType } from '../GuildModuleEventType';
import { GuildPopupBase } from '../GuildPopupBase';
import { GuildProxy } from '../GuildProxy';
import { checkFlagCondition } from './checkFlagCondition';
import { allCloths, allEmblems, type GuildFlagItemData } from './GuildFlagItem';
import { GuildFlagPicker } from './GuildFlagPicker';
import { randomDeclaration, randomGuildName } from './guildTexts';

export enum GuildCreateTab {
  /** Name and declaration. */
  Manage = 0,
  /** The banner's cloth. */
  Background = 1,
  /** Its emblem. */
  Avatar = 2,
}

/** Each day the player is shown once where a banner is made; these remember that they have been there. */
const SEEN_CLOTHS = 'GuildFlagBgTabSeen';
const SEEN_EMBLEMS = 'GuildFlagIconTab';
const isSeen = (key: string) => UserCacheMgr.Ins.getDaily<{ seen: boolean }>(key)?.seen === true;

/** Founds a guild. What the player has chosen and written stays until there is one. */
@RegisterClass('GuildCreatePopup')
export class GuildCreatePopup extends GuildPopupBase {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly tabBar = this.c('tab_bar', TabBar);
  private readonly manageGp = this.g('manage_gp');
  private readonly newBanner = this.c('newBanner', GuildBanner);
  private readonly nameEdt = this.c('nameEdt', EditBox);
  private readonly random_name_btn = this.c('random_name_btn', ColorBtn);
  private readonly noticeEdt = this.c('noticeEdt', EditBox);
  private readonly costIcon = this.c('costIcon', GameSprite);
  private readonly costLb = this.c('costLb', GameLabel);
  private readonly picker = this.c('avatar_gp', GuildFlagPicker);
  private readonly confirmBtn = this.c('confirmBtn', ColorBtn);

  private cloth?: GuildFlagItemData;
  private emblem?: GuildFlagItemData;
  /** Counts the player's wishes to found it: only the last one may come true, and none once the window is closed. */
  private wishes = 0;

  protected override onInit(): void {
    [this.cloth] = allCloths();
    [this.emblem] = allEmblems();
    const noticeParams = { showNum: false };
    this.tabBar.setData([
      { text: '管理设置' },
      { text: '旗帜背景', notice: RedDotKey.GuildDailyA, noticeParams },
      { text: '旗帜图标', notice: RedDotKey.GuildDailyB, noticeParams },
    ]);
    this.tabBar.onSelect = () => this.refresh();
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.confirmBtn, TouchEventType.Click, this.onConfirm);
    this.listen(this.random_name_btn, TouchEventType.Click, () => {
      this.nameEdt.string = randomGuildName();
    });
    const guild = GuildModule.Ins;
    this.listen(guild, GuildModuleEventType.FlagBgSelected, this.onCloth);
    this.listen(guild, GuildModuleEventType.FlagIconSelected, this.onEmblem);
    this.listen(guild, GuildModuleEventType.GuildCreated, this.onCreated);
    this.showDot(RedDotKey.GuildDailyA, SEEN_CLOTHS);
    this.showDot(RedDotKey.GuildDailyB, SEEN_EMBLEMS);
    this.untilHidden(() => this.wishes++);
  }

  private showDot(key: RedDotKey, seen: string): void {
    RedDotMgr.Ins.registerDotCheck(key, () => !isSeen(seen));
    RedDotMgr.Ins.refreshDot(key);
    this.untilHidden(() => RedDotMgr.Ins.unregisterDotCheck(key));
  }

  // ---------------------------------------------------------------- tabs

  override refresh(): void {
    const tab: GuildCreateTab = this.tabBar.selectedIndex;
    this.manageGp.active = tab === GuildCreateTab.Manage;
    this.picker.node.active = !this.manageGp.active;
    if (tab === GuildCreateTab.Manage) this.showManagement();
    if (tab === GuildCreateTab.Background) {
      this.showPieces(allCloths(), this.cloth);
      markSeen(SEEN_CLOTHS, RedDotKey.GuildDailyA);
    }
    if (tab === GuildCreateTab.Avatar) {
      this.showPieces(allEmblems(), this.emblem);
      markSeen(SEEN_EMBLEMS, RedDotKey.GuildDailyB);
    }
    this.confirmBtn.isGrey = !isOwned(this.cloth) || !isOwned(this.emblem);
  }

  private showManagement(): void {
    this.newBanner.show(this.banner);
    this.noticeEdt.placeholder = `请输入门派宣言（${maxLength()}字以内）`;
    this.nameEdt.string ||= randomGuildName();
    this.noticeEdt.string ||= randomDeclaration();
    const [kind = 0, code = 0, num = 0] = priceOfGuild();
    this.costIcon.source = EntityFactory.Ins.createByType(kind, code)?.icon ?? '';
    this.costLb.string = String(num);
  }

  // ---------------------------------------------------------------- the banner

  private get banner() {
    return { flagBg: this.cloth?.bgRow?.flagBg ?? '', flagIcon: this.emblem?.iconRow?.flagIcon ?? '' };
  }

  private showPieces(pieces: GuildFlagItemData[], chosen: GuildFlagItemData | undefined): void {
    for (const piece of pieces) piece.selected = piece.index === chosen?.index;
    this.picker.list.items = pieces;
    if (chosen) this.picker.showPiece(chosen, this.banner);
  }

  private onCloth(_: GuildModule, [cloth]: [GuildFlagItemData]): void {
    const before = this.cloth;
    this.cloth = cloth;
    this.onPiece(cloth, before);
  }

  private onEmblem(_: GuildModule, [emblem]: [GuildFlagItemData]): void {
    const before = this.emblem;
    this.emblem = emblem;
    this.onPiece(emblem, before);
  }

  private onPiece(piece: GuildFlagItemData, before: GuildFlagItemData | undefined): void {
    if (before) this.picker.unmark(before.index);
    this.picker.showPiece(piece, this.banner);
    this.confirmBtn.isGrey = !isOwned(this.cloth) || !isOwned(this.emblem);
  }

  // ---------------------------------------------------------------- founding it

  private onConfirm(): void {
    const [name, notice] = [this.nameEdt.string, this.noticeEdt.string];
    const refusal = this.refusalOf(name, notice);
    if (refusal) {
      toast.show(refusal);
      return;
    }
    const wish = ++this.wishes;
    const request = {
      name,
      notice,
      ...this.banner,
      joinSetting: { freeJoin: false, minPower: 0, minLevel: levelForGuilds() },
      extraText: ConfigUtil.getConfig<string>('guildCreateExtraText') ?? '',
    };
    checkGuildText([name, notice], () => {
      if (wish === this.wishes) GuildProxy.Ins.create(request);
    });
  }

  private refusalOf(name: string, notice: string): string | undefined {
    if (!name) return '名称不能为空';
    if (!notice) return '宣言不能为空';
    if (notice.length > maxLength()) return `宣言字数不得超过${maxLength()}个`;
    if (!this.emblem) return '请选择旗帜图标';
    if (!isOwned(this.emblem)) return '暂未获得该图标';
    if (!this.cloth) return '请选择旗帜背景';
    if (!isOwned(this.cloth)) return '暂未获得该背景';
    return undefined;
  }

  private onCreated(): void {
    toast.show('创建成功');
    GuildModule.Ins.requestBase();
    this.close(true);
  }
}

const isOwned = (piece: GuildFlagItemData | undefined) => {
  const row = piece?.iconRow ?? piece?.bgRow;
  return row !== undefined && checkFlagCondition(row).unlocked;
};

const maxLength = () => ConfigUtil.getConfig('guildTextMaxLen') ?? 0;
const levelForGuilds = () => FunctionOpenMgr.Ins.checkOpen(FeatureId.Guild, false).ext.needLevel ?? 0;

function priceOfGuild(): readonly number[] {
  return readJson<number[][]>(ConfigUtil.getConfig<string>('guildCreateCost'), 'The price of a guild')?.[0] ?? [];
}

function markSeen(key: string, dot: RedDotKey): void {
  UserCacheMgr.Ins.setDaily(key, { seen: true });
  RedDotMgr.Ins.refreshDot(dot);
}

import { RegisterClass } from '../../core/base/RegisterClass';
import { ConfigUtil } from '../../core/config/ConfigUtil';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { ConfigTable } from '../../core/tables/ConfigTable';
import { derived } from '../../core/tables/derived';
import { TimeMgr } from '../../core/time/TimeMgr';
import { FeatureId } from '../../data/FeatureId';
import { RedDotKey } from '../../data/RedDotKey';
import { ShareKind } from '../../data/ShareKind';
import { Widget } from '../../engine/components/Widget';
import { CostEntityList } from '../../net/entity/CostEntityList';
import { SDKMgr } from '../../platform/SDKMgr';
import { RoleModule } from '../../player/RoleModule';
import { VipPrivilegeTable } from '../../player/vip/vipTables';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import { HelpPopup } from '../../ui/common/help/HelpPopup';
import { dotWhileShown } from '../../ui/common/reddot/dotWhileShown';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { View } from '../../ui/view/View';
import { GameLabel } from '../../ui/widgets/GameLabel';
import type { FriendListItem } from './FriendListItem';
import { FriendModule } from './FriendModule';
import { FriendModuleEventType } from './FriendModuleEventType';
import { FriendProxy } from './FriendProxy';
import { FriendTab } from './FriendTab';
import { friendRows } from './friendRows';
import { RewardType } from './GiftOp';
import { HeldCansPanel } from './HeldCansPanel';
import { StaminaLine } from './StaminaLine';
import { sampleFriends } from './sampleFriends';

/** What others to choose from cost, when they cost something. */
const refreshCost = derived(ConfigTable, () =>
  CostEntityList.parse(ConfigUtil.getConfig<string>('recommendRefreshCost')),
);

/** Seconds until others can be recommended for nothing. */
function freeRefreshIn(): number {
  const pause = ConfigUtil.getConfig('recommendFreeRefreshTime') ?? 0;
  return Math.max(0, FriendModule.Ins.lFreeDt + pause - TimeMgr.Ins.serverTime());
}

const canGiveAny = () =>
  FriendModule.Ins.friends.some(({ role }) => role && FriendModule.Ins.canGiveGift(role.roleId, RewardType.Heart));

/** All tabs of the friends' window that list players. */
@RegisterClass('FriendListPanel')
export class FriendListPanel extends View<{ tab?: FriendTab } | undefined> {
  override closeSound = false;
  override fitToSafeArea = false;
  private readonly list = this.c('list', ScrollListView<FriendListItem>);
  private readonly listPlace = this.c('list', Widget);
  private readonly lb_empty = this.c('lb_empty', GameLabel);
  private readonly btn_help = this.c('btn_help', ColorBtn);
  private readonly btn_record = this.c('btn_record', ColorBtn);
  // friends
  private readonly gp_count = this.g('gp_count');
  private readonly lb_count = this.c('lb_count', GameLabel);
  private readonly btn_oneKey = this.c('btn_oneKey', ColorBtn);
  // tributes
  private readonly stamina = new StaminaLine();
  private readonly held = new HeldCansPanel();
  // those who have applied
  private readonly gp_requests = this.g('gp_requests');
  private readonly btn_agreeAll = this.c('btn_agreeAll', ColorBtn);
  private readonly btn_refuseAll = this.c('btn_refuseAll', ColorBtn);
  // those who are recommended
  private readonly gp_refresh = this.g('gp_refresh');
  private readonly btn_refresh = this.c('btn_refresh', ColorCostBtn);
  private readonly lb_free = this.c('lb_free', GameLabel);
  /** Here the host draws the player's friends. */
  private readonly gp_wx = this.g('gp_wx');
  private readonly btn_share = this.c('btn_share', ColorBtn);

  private tab = FriendTab.Friend;
  /** Below the list, in tabs without anything more than buttons there. */
  private listFoot = 0;

  protected override onInit(): void {
    this.stamina.init(this.g('staminaLine'));
    this.held.init(this.g('gp_cans'));
    this.listFoot = Number(this.listPlace.bottom);
  }

  /** Each tab begins at its first row. */
  override onOpen({ tab = this.tab } = this.args ?? {}): void {
    this.tab = tab;
    this.list.appearDone = false;
    this.list.items = [];
  }

  protected override onShow(): void {
    const { InfoUpdated, ApplyChanged, CanChanged, GiftChanged, RecommendChanged } = FriendModuleEventType;
    for (const event of [InfoUpdated, ApplyChanged, CanChanged, GiftChanged, RecommendChanged])
      this.listen(FriendModule.Ins, event, () => this.refresh());
    for (const panel of [this.stamina, this.held]) {
      panel.showRoot();
      this.untilHidden(() => panel.hide());
    }
    dotWhileShown(this, RedDotKey.FriendTributeRecords, this.btn_record.node, { x: 62, y: 22 });
    this.everySecond(() => this.showFreeRefresh());

    const proxy = FriendProxy.Ins;
    this.onTap(this.btn_help, () => UIMgr.Ins.open(HelpPopup, ViewLayerType.Tooltip, { helpId: FeatureId.Friend }));
    this.onTap(this.btn_record, () => UIMgr.Ins.open('TributeRecordPopup', ViewLayerType.Window));
    this.onTap(this.btn_oneKey, () => {
      if (FriendModule.Ins.hasGift()) proxy.sendAllGifts(canGiveAny());
      else toast.show('暂无可领取或赠送的好友');
    });
    this.onTap(this.btn_agreeAll, () => proxy.agreeAll());
    this.onTap(this.btn_refuseAll, () => proxy.refuseAll());
    this.onTap(this.btn_refresh, () => this.renew());
    this.onTap(this.btn_share, () => {
      SDKMgr.Ins.sdk.share({ kind: ShareKind.ApplyFriend, friendId: RoleModule.Ins.info?.roleId });
    });
    this.refresh();
  }

  private onTap(button: ColorBtn, act: () => void): void {
    this.listen(button, TouchEventType.Click, act);
  }

  override refresh(): void {
    const { tab } = this;
    const isHosts = tab === FriendTab.WxGame;
    const rows = friendRows(tab);
    this.gp_wx.active = this.btn_share.node.active = isHosts;
    this.list.node.active = !isHosts;
    this.lb_empty.node.active = !isHosts && !rows.length;
    this.lb_empty.string = tab === FriendTab.Request ? '暂无好友申请' : '暂无玩家';
    this.gp_count.active = this.btn_oneKey.node.active = tab === FriendTab.Friend;
    this.stamina.root!.active = this.held.root!.active = tab === FriendTab.Can;
    this.gp_requests.active = tab === FriendTab.Request && rows.length > 0;
    this.gp_refresh.active = tab === FriendTab.Recommend;
    // The player's own tributes stand where the list has its last rows.
    const { root } = this.held;
    this.listPlace.bottom = this.listFoot + (root!.active ? HELD_CANS_ROWS : 0);
    this.listPlace.align();
    this.list.updateItems(rows);

    const slots = VipPrivilegeTable.get(RoleModule.Ins.getVipLevel())?.friendSlots ?? 0;
    this.lb_count.string = `${FriendModule.Ins.friends.length}/${slots}`;
    this.btn_oneKey.isGrey = !FriendModule.Ins.hasGift();
    this.showFreeRefresh();
  }

  // ---------------------------------------------------------------- others to choose from

  private showFreeRefresh(): void {
    const left = freeRefreshIn();
    this.btn_refresh.cost = left ? refreshCost()?.entites.first() : undefined;
    this.btn_refresh.string = left ? '刷新' : '免费刷新';
    this.lb_free.string = left ? `${TimeMgr.Ins.formatHMS(left)}后免费` : '';
  }

  private renew(): void {
    if (!freeRefreshIn() || refreshCost()?.checkCost()) FriendProxy.Ins.refreshRecommend();
  }
}

/** How much lower the list is above the player's own tributes. */
const HELD_CANS_ROWS = 150;

sampleArgs(FriendListPanel, () => ({ tab: sampleFriends() }));

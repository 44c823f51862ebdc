import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { lastSeen, powerLine, stageLine } from '../../player/card/playerLines';
import type { HeadIconComponent, HeadRecord } from '../../player/head/HeadIconComponent';
import { RoleModule } from '../../player/RoleModule';
import type { ColorBtn } from '../../ui/common/button/ColorBtn';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import { FriendModule } from './FriendModule';
import { FriendProxy } from './FriendProxy';
import { FriendTab } from './FriendTab';
import type { FriendRow } from './friendRows';
import { GiftOp, RewardType } from './GiftOp';
import type { TributeRowItem } from './TributeRowItem';

const { Heart } = RewardType;
/** Where the heart on the button stands. */
const BESIDE_TEXT = -44;

/** A player in the friends' window. What one can do with them depends on the tab. */
@RegisterClass('FriendListItem')
export class FriendListItem extends BaseItem<FriendRow> {
  @field gp_base!: Node;
  @field head!: HeadIconComponent;
  @field lb_name!: GameLabel;
  @field lb_power!: GameLabel;
  @field lb_online!: GameLabel;
  @field lb_risk!: GameLabel;
  @field btn_heart!: ColorBtn;
  @field heart!: Node;
  @field gp_request!: Node;
  @field btn_agree!: ColorBtn;
  @field btn_refuse!: ColorBtn;
  @field btn_apply!: ColorBtn;
  @field gp_can!: TributeRowItem;
  /** What a tap on the heart does; nothing when there is nothing to take or to give. */
  private heartOp?: GiftOp.Receive | GiftOp.Give;

  override onLoad(): void {
    super.onLoad();
    const act = (button: ColorBtn, run: () => void) => button.on(TouchEventType.Click, run, this);
    act(this.btn_heart, this.onHeart);
    act(this.btn_agree, () => FriendProxy.Ins.agreeApply(this.asked));
    act(this.btn_refuse, () => FriendProxy.Ins.refuseApply(this.asked));
    act(this.btn_apply, () => FriendProxy.Ins.applyFriend(this.asked));
  }

  private get asked(): { friendId: number } {
    return { friendId: this.data.itemKey };
  }

  override onRefresh(): void {
    const { tab, vo } = this.data;
    const { role } = vo;
    const isFriend = tab === FriendTab.Friend;
    const isTribute = tab === FriendTab.Can;
    this.head.data = { base: role } as HeadRecord;
    this.lb_name.string = role.name ?? '';
    this.lb_power.string = powerLine(role);
    this.lb_online.string = lastSeen(role);
    this.lb_risk.string = isFriend && !role.stage ? '' : stageLine(role);

    this.gp_base.active = !isTribute;
    this.gp_can.node.active = isTribute;
    this.btn_heart.node.active = isFriend && role.roleId !== RoleModule.Ins.info?.roleId;
    this.gp_request.active = tab === FriendTab.Request;
    this.btn_apply.node.active = tab === FriendTab.Recommend;
    if (isTribute) this.gp_can.show(this.data);
    else this.showHeart();
  }

  private showHeart(): void {
    const { itemKey } = this.data;
    const friends = FriendModule.Ins;
    if (friends.canReceiveGift(itemKey, Heart)) this.heartOp = GiftOp.Receive;
    else this.heartOp = friends.canGiveGift(itemKey, Heart) ? GiftOp.Give : undefined;
    this.btn_heart.string = this.heartOp ? { [GiftOp.Receive]: '领取', [GiftOp.Give]: '赠送' }[this.heartOp] : '';
    this.btn_heart.isGrey = !this.heartOp;
    this.heart.setPosition(this.heartOp ? BESIDE_TEXT : 0, this.heart.y);
  }

  private onHeart(): void {
    if (this.heartOp) FriendProxy.Ins.sendGift(this.data.itemKey, this.heartOp);
  }
}

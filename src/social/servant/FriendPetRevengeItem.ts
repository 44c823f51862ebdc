import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { JumpMgr } from '../../core/open/JumpMgr';
import { TimeMgr } from '../../core/time/TimeMgr';
import { field } from '../../engine/fields';
import { powerLine } from '../../player/card/playerLines';
import type { HeadIconComponent } from '../../player/head/HeadIconComponent';
import type { ColorBtn } from '../../ui/common/button/ColorBtn';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import type { ScaleButton } from '../../ui/widgets/ScaleButton';
import { openChallenge } from './FriendPetArrestItem';
import type { RobberInfo } from './FriendPetMsg';

/** Who has taken a servant from the player, and whom. */
@RegisterClass('FriendPetRevengeItem')
export class FriendPetRevengeItem extends BaseItem<RobberInfo> {
  @field playerHeadNode!: HeadIconComponent;
  @field playerName!: GameLabel;
  @field playerFightCap!: GameLabel;
  @field grabTime!: GameLabel;
  @field grabPetName!: GameLabel;
  @field grabPetNameBtn!: ScaleButton;
  @field revengeBtn!: ColorBtn;

  override onLoad(): void {
    super.onLoad();
    this.revengeBtn.on(TouchEventType.Click, this.onRevenge, this);
    this.grabPetNameBtn.on(TouchEventType.Click, this.onPet, this);
  }

  override onRefresh(): void {
    const { role, pet, dt } = this.data;
    this.playerHeadNode.data = { base: role };
    this.playerName.string = role?.name ?? '';
    this.playerFightCap.string = powerLine(role);
    this.grabTime.string = `${TimeMgr.Ins.formatDateTime(dt)} 强夺您的灵仆`;
    this.grabPetName.string = pet?.name ?? '';
  }

  private onRevenge(): void {
    const { role } = this.data;
    if (role) openChallenge(role.roleId);
  }

  private onPet(): void {
    const { roleId } = this.data.pet ?? {};
    if (roleId) JumpMgr.Ins.jumpTo('PlayerInfoPopup', { roleId });
  }
}

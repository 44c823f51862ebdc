import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { field } from '../../engine/fields';
import type { PlayerBrief } from '../../net/records/PlayerBrief';
import { awayFor, powerLine, stageLine } from '../../player/card/playerLines';
import type { HeadIconComponent } from '../../player/head/HeadIconComponent';
import type { ColorBtn } from '../../ui/common/button/ColorBtn';
import { BaseItem } from '../../ui/list/BaseItem';
import { UIMgr } from '../../ui/view/UIMgr';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import { FriendPetModule } from './FriendPetModule';
import { FriendPetProxy } from './FriendPetProxy';

/** Somebody who could fight the player's master. */
@RegisterClass('FriendPetAskHelpItem')
export class FriendPetAskHelpItem extends BaseItem<{ info: PlayerBrief }> {
  @field playerHeadNode!: HeadIconComponent;
  @field playerName!: GameLabel;
  @field playerOnline!: GameLabel;
  @field playerFightCap!: GameLabel;
  @field playerHangup!: GameLabel;
  @field askHelpBtn!: ColorBtn;

  override onLoad(): void {
    super.onLoad();
    this.askHelpBtn.on(TouchEventType.Click, this.onAsk, this);
  }

  override onRefresh(): void {
    const { info } = this.data;
    this.playerHeadNode.data = { base: info };
    this.playerName.string = info.name;
    this.playerOnline.string = awayFor(info) ? '' : '在线';
    this.playerFightCap.string = powerLine(info);
    this.playerHangup.string = stageLine(info);
  }

  private onAsk(): void {
    const { roleId } = this.data.info;
    if (FriendPetModule.Ins.canCallHelp(roleId)) {
      FriendPetProxy.Ins.callHelp({ roleId });
      UIMgr.Ins.close('FriendPetAskHelpPopup');
    } else toast.show('已向该玩家求救过');
  }
}

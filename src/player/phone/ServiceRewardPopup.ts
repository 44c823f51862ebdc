/*
 * Shows which things the customer service gives and the contact to ask for them. The rewards come
 * from the config and the contact from a platform switch, and both are read anew on each refresh.
 * Nothing is claimed here: the two buttons just close the window.
 */
import { RegisterClass } from '../../core/base/RegisterClass';
import { ConfigUtil } from '../../core/config/ConfigUtil';
import { TouchEventType } from '../../core/events/TouchEventType';
import { Switch } from '../../data/SwitchKey';
import { readEntries } from '../../net/entity/RewardList';
import { SDKMgr } from '../../platform/SDKMgr';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ItemGrid } from '../../ui/common/item/ItemGrid';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';

/** The player has a reward at the customer service, and here is how to reach it. */
@RegisterClass('ServiceRewardPopup')
export class ServiceRewardPopup extends PopupView {
  private readonly rewards = this.c('rewards', ItemGrid);
  private readonly contact = this.c('contact', GameLabel);
  private readonly buyBtn = this.c('buyBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override refresh(): void {
    this.rewards.things = readEntries(ConfigUtil.getConfig<string>('serviceRewards'));
    // The same switch decides in PhoneReward whether a change of isBound starts polling, so
    // setting it has an effect beyond this label.
    this.contact.string = `客服QQ：${SDKMgr.Ins.getSwitch(Switch.ServiceContact, '')}`;
  }

  protected override onShow(): void {
    // Despite its name, this button starts no purchase.
    this.listen(this.buyBtn, TouchEventType.Click, this.close);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }
}

sampleArgs(ServiceRewardPopup, () => undefined);

import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ItemGrid } from '../../ui/common/item/ItemGrid';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { sampleUnderworld } from './sampleUnderworld';
import { UnderworldTowerModule } from './UnderworldTowerModule';
import { UnderworldTowerModuleEventType } from './UnderworldTowerModuleEventType';
import { UnderworldTowerProxy } from './UnderworldTowerProxy';

/** What the player's floor gives each day. */
@RegisterClass('UnderworldDailyPopup')
export class UnderworldDailyPopup extends PopupView {
  private readonly rewards = this.c('rewards', ItemGrid);
  private readonly claimBtn = this.c('claimBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.claimBtn, TouchEventType.Click, this.claim);
    const tower = UnderworldTowerModule.Ins;
    this.listen(tower, UnderworldTowerModuleEventType.RewardClaimed, () => this.refresh());
    this.listen(tower, UnderworldTowerModuleEventType.InfoLoaded, () => this.refresh());
  }

  override refresh(): void {
    const { isReady, reward } = UnderworldTowerModule.Ins.daily;
    this.rewards.things = reward?.entites.toArray();
    this.claimBtn.string = isReady ? '领取' : '明日可领取';
  }

  private claim(): void {
    const { info, daily } = UnderworldTowerModule.Ins;
    if (!daily.reward) toast.show('暂无可领取奖励');
    else if (info?.daily?.got) toast.show('今日奖励已领取');
    else if (!daily.isReady) toast.show('明日可领取');
    else {
      UnderworldTowerProxy.Ins.getDailyReward();
      this.close();
    }
  }
}

sampleArgs(UnderworldDailyPopup, () => sampleUnderworld());

import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { TimeMgr } from '../../core/time/TimeMgr';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ItemGrid } from '../../ui/common/item/ItemGrid';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import type { QualifyingIncomeRateItem } from './QualifyingIncomeRateItem';
import { QualifyingModule } from './QualifyingModule';
import { QualifyingProxy } from './QualifyingProxy';
import { sampleWar } from './sampleWar';
import { hourly } from './seasonWarRules';

/** The income of the player's tier, and what of it can be claimed now. */
@RegisterClass('QualifyingIncomePopup')
export class QualifyingIncomePopup extends PopupView {
  private readonly rates = this.c('rates', LayoutListView<QualifyingIncomeRateItem>);
  private readonly time = this.c('time', GameLabel);
  private readonly rewards = this.c('rewards', ItemGrid);
  private readonly getBtn = this.c('getBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  /** Those that are drawn. */
  private periods = -1;

  protected override onShow(): void {
    this.listen(this.getBtn, TouchEventType.Click, this.claim);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.everySecond(() => this.tick());
  }

  override refresh(): void {
    const { tier } = QualifyingModule.Ins;
    const things = tier?.incomeReward?.entites.toArray() ?? [];
    this.rates.items = things.map(({ icon, num }) => ({ icon, tips: `${hourly(num, tier!)}/小时` }));
    this.periods = -1;
    this.tick();
  }

  private tick(): void {
    const { tier, income } = QualifyingModule.Ins;
    const { seconds = 0, periods = 0 } = income ?? {};
    this.time.string = TimeMgr.Ins.formatHMS(seconds);
    if (periods === this.periods) return;
    this.periods = periods;
    const things = tier?.incomeReward?.entites.toArray() ?? [];
    this.rewards.things = things.map(({ kind, code, num }) => ({ kind, code, num: num * periods }));
  }

  private claim(): void {
    if (this.periods > 0) QualifyingProxy.Ins.sendClaimIncome();
    else toast.show('暂无奖励可领取');
  }
}

sampleArgs(QualifyingIncomePopup, () => void sampleWar());

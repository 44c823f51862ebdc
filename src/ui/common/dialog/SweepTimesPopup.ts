import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import type { RewardEntityList } from '../../../net/entity/RewardEntityList';
import { PopupView } from '../../view/PopupView';
import { sampleArgs } from '../../view/samples';
import { ImageRichText } from '../../widgets/ImageRichText';
import { ColorBtn } from '../button/ColorBtn';
import { ItemGrid } from '../item/ItemGrid';
import { NumStepper, NumStepperEvent } from '../stepper/NumStepper';

interface SweepTimesArgs {
  maxTimes: number;
  /** Of one sweep. */
  rewardItems?: RewardEntityList;
  /** May hold markup. */
  desc?: string;
  SweepCB?(times: number): void;
}

/** How many times the player wants to sweep a stage, and what that brings. */
@RegisterClass('SweepTimesPopup')
export class SweepTimesPopup extends PopupView<SweepTimesArgs> {
  private readonly desc = this.c('desc', ImageRichText);
  private readonly rewards = this.c('rewards', ItemGrid);
  private readonly stepper = this.c('stepper', NumStepper);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly cancelBtn = this.c('cancelBtn', ColorBtn);
  private readonly confirmBtn = this.c('confirmBtn', ColorBtn);

  override onOpen({ maxTimes, desc = '' }: SweepTimesArgs): void {
    if (maxTimes <= 0) {
      this.close();
      return;
    }
    this.desc.string = desc;
    this.stepper.max = maxTimes;
    this.stepper.num = 1;
  }

  override refresh(): void {
    const { num: times } = this.stepper;
    const rewards = this.args.rewardItems?.entites.toArray() ?? [];
    this.rewards.things = rewards.map(({ kind, code, num }) => [kind, code, num * times]);
  }

  protected override onShow(): void {
    this.listen(this.stepper, NumStepperEvent.Change, () => this.refresh());
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.cancelBtn, TouchEventType.Click, this.close);
    this.listen(this.confirmBtn, TouchEventType.Click, this.confirm);
  }

  private confirm(): void {
    const { SweepCB } = this.args;
    if (!SweepCB) return;
    this.close();
    SweepCB(this.stepper.num);
  }
}

sampleArgs(SweepTimesPopup, () => ({
  maxTimes: 20,
  rewardItems: EntityFactory.Ins.createRewardList([{ kind: 1, code: 2, num: 500 }]),
  desc: '选择扫荡次数，每次消耗<color=#c0392b>1</color>张扫荡券',
}));

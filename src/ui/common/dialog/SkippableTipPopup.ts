import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { UserCacheMgr } from '../../../core/storage/UserCacheMgr';
import { Toggle } from '../../../engine/components/Toggle';
import type { SkippableQuestion } from '../../state/MainStateMgr';
import { PopupView } from '../../view/PopupView';
import { sampleArgs } from '../../view/samples';
import { ImageRichText } from '../../widgets/ImageRichText';
import { ColorBtn } from '../button/ColorBtn';
import { ItemGrid, type Things } from '../item/ItemGrid';
import { TipsAnswer } from './CommonTipsDialog';

interface SkippableTipArgs extends SkippableQuestion {
  /** May hold markup. */
  desc: string;
  reward?: Things;
}

/** A question about rewards, which the player can answer for the rest of the day. `MainStateMgr.confirmSkippable` asks it. */
@RegisterClass('SkippableTipPopup')
export class SkippableTipPopup extends PopupView<SkippableTipArgs> {
  private readonly lb_tips = this.c('lb_tips', ImageRichText);
  private readonly rewards = this.c('rewards', ItemGrid);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly cancelBtn = this.c('cancelBtn', ColorBtn);
  private readonly confirmBtn = this.c('confirmBtn', ColorBtn);
  /** Stays as the player left it. */
  private readonly cb_tips = this.c('cb_tips', Toggle);

  override refresh(): void {
    this.lb_tips.string = this.args.desc;
    this.rewards.things = this.args.reward;
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.cancelBtn, TouchEventType.Click, () => this.answer(TipsAnswer.Cancel));
    this.listen(this.confirmBtn, TouchEventType.Click, () => this.answer(TipsAnswer.Confirm));
  }

  /** The answer may open the next question. */
  private answer(kind: TipsAnswer): void {
    const { clickCB, source } = this.args;
    const isSkip = this.cb_tips.isChecked;
    this.close();
    clickCB?.({ kind });
    if (isSkip && source) UserCacheMgr.Ins.setDaily(source, { isSkip });
  }
}

sampleArgs(SkippableTipPopup, () => ({
  desc: '完成<color=#c0392b>全部任务</color>后可领取以下奖励，现在就领取吗？',
  reward: [
    [1, 1, 200],
    [1, 2, 50000],
  ],
  source: 'sample',
}));

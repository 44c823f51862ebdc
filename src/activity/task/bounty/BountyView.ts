import { TouchEventType } from '../../../core/events/TouchEventType';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ProgressBarEx } from '../../../ui/widgets/ProgressBarEx';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActView } from '../../view/BaseActView';
import type { BountyClaim, BountyConfig, BountyData, BountyState } from './bounties';

/** What the windows of bounties share: how far the player is on the way to the next reward. */
export abstract class BountyView<Config extends BountyConfig> extends BaseActView<Config, BountyData> {
  private readonly title = this.c('title', GameSprite);
  private readonly timeLeft = this.c('lb_time', GameLabel);
  private readonly helpBtn = this.c('helpBtn', ColorBtn);
  protected readonly scene = this.c('bg_1', GameSprite);
  protected readonly caption = this.c('caption', GameLabel);
  private readonly amount = this.c('amount', GameLabel);
  protected readonly tips = this.c('lbTips', GameLabel);
  private readonly progress = this.c('progress', ProgressBarEx);
  private readonly rounds = this.c('rounds', GameLabel);
  private readonly allDone = this.g('allDone');

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.setTitleImage(this.title);
    this.startCountdown(this.timeLeft);
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.helpBtn, TouchEventType.Click, this.showHelp);
  }

  protected showProgress({ key, goal, round, rounds, accumulated, isDone }: BountyState): void {
    this.amount.string = String(accumulated);
    this.progress.init(key, goal);
    this.rounds.string = `完成轮次:${round}/${rounds ?? '配置有问题'}`;
    this.allDone.active = isDone;
  }

  protected claim(): void {
    this.act<BountyClaim>({ code: 0 });
  }
}

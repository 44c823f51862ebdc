import { RegisterClass } from '../core/base/RegisterClass';
import { TouchEventType } from '../core/events/TouchEventType';
import { TimerMgr } from '../core/time/TimerMgr';
import { sampleArgs } from '../ui/view/samples';
import { View } from '../ui/view/View';
import { GameLabel } from '../ui/widgets/GameLabel';
import { ScaleButton } from '../ui/widgets/ScaleButton';
import { StoryMgr } from './StoryMgr';
import { StoryRunner } from './StoryRunner';
import { sampleStory } from './sampleStory';

/** Seconds. */
const BEFORE_STORY = 0.5;

/** The stage of a story. `StoryMgr` opens and closes it. */
@RegisterClass('StoryView')
export class StoryView extends View<{ storyId: number }> {
  override closeSound = false;
  private readonly runner = this.c('main', StoryRunner);
  private readonly btn_skip = this.c('btn_skip', ScaleButton);
  private readonly btn_speed = this.c('btn_speed', ScaleButton);
  private readonly lb_speed = this.c('lb_speed', GameLabel);
  private timer = 0;

  override onOpen({ storyId }: { storyId: number }): void {
    this.btn_skip.locked = false;
    TimerMgr.Ins.remove(this.timer);
    this.timer = TimerMgr.Ins.once(BEFORE_STORY, () => this.runner.playStory(storyId));
  }

  protected override onShow(): void {
    this.listen(this.btn_skip, TouchEventType.Click, () => {
      this.btn_skip.locked = true; // each tap would begin its end anew
      TimerMgr.Ins.remove(this.timer); // it may not have begun yet
      this.runner.onSkip();
    });
    this.listen(this.btn_speed, TouchEventType.Click, () => {
      this.runner.cycleSpeed();
      this.refresh();
    });
  }

  override refresh(): void {
    this.lb_speed.string = `${this.runner.speed}倍速`;
  }

  /** Whoever closes it breaks the story off. The empty screen stays for a moment, and takes the taps that come too late. */
  protected override onHide(): void {
    TimerMgr.Ins.remove(this.timer);
    this.runner.clear();
    StoryMgr.Ins.dropStory();
  }

  /** Also when its nodes can't be loaded. */
  override destroy(): void {
    super.destroy();
    StoryMgr.Ins.dropStory();
  }
}

sampleArgs(StoryView, sampleStory);

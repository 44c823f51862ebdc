import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { TimerMgr } from '../../core/time/TimerMgr';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import type { TextListItem } from '../../ui/common/text/cells/TextListItem';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { View } from '../../ui/view/View';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { JumpHeroComponent } from './JumpHeroComponent';
import type { JumpLevel } from './JumpLevelItem';
import { levelConfig, passLevel } from './jumpLevels';

/** Seconds in which the figure is seen to fall. */
const FALL_TIME = 0.6;

/** One level of the jumping game. */
@RegisterClass('JumpPlayView')
export class JumpPlayView extends View<JumpLevel> {
  private readonly target = this.c('target', GameLabel);
  private readonly startPanel = this.g('startPanel');
  private readonly startBtn = this.c('startBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly rules = this.c('rules', LayoutListView<TextListItem>);
  readonly board = this.c('board', JumpHeroComponent);

  override onOpen({ target }: JumpLevel): void {
    this.target.string = String(target);
    this.rules.items = levelConfig[6];
    this.startPanel.active = true;
    this.board.setup(levelConfig);
  }

  protected override onShow(): void {
    this.listen(this.startBtn, TouchEventType.Click, this.start);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  private start(): void {
    this.startPanel.active = false;
    this.board.play(score => this.finish(score));
  }

  private finish(score: number): void {
    const { index, target } = this.args;
    const hasPassed = score >= target;
    if (hasPassed) passLevel(index);
    toast.show(hasPassed ? `${score}分，挑战成功` : `${score}分，还差${target - score}分`);
    UIMgr.Ins.getView('JumpGameView')?.redraw();
    const timer = TimerMgr.Ins.once(FALL_TIME, () => this.close());
    this.untilHidden(() => TimerMgr.Ins.remove(timer));
  }
}

sampleArgs(JumpPlayView, () => ({ index: 1, level: 1, target: 100 }));

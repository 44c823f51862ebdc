/*
 * Lists the goals of the casting with a count of those reached. It draws from SoulCastModule at
 * each refresh and again whenever the module reports a change, and it closes itself once the
 * progress is due or if no hero is being cast.
 */
import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { PopupView } from '../../../ui/view/PopupView';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { SoulCastModule } from '../SoulCastModule';
import { SoulCastModuleEventType } from '../SoulCastModuleEventType';
import { sampleCasting } from '../sampleCasting';
import type { SoulCastGoalItem } from './SoulCastGoalItem';

/** 研究: what the player can do to bring the casting forward. */
@RegisterClass('SoulCastGoalPopup')
export class SoulCastGoalPopup extends PopupView {
  private readonly countLabel = this.c('countLabel', GameLabel);
  private readonly goals = this.c('goals', LayoutListView<SoulCastGoalItem>);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override onOpen(): void {
    // Goals make sense only while a hero is being cast, so without one the popup says so and
    // closes.
    if (SoulCastModule.Ins.currentHero) return;
    toast.show('无铸魂灵将');
    this.close();
  }

  override refresh(): void {
    const { goals } = SoulCastModule.Ins;
    const reached = goals.filter(({ isTarget }) => isTarget);
    this.countLabel.string = `任务进度：${reached.length}/${goals.length}`;
    // Open goals come first and reached ones last; within both groups the order of the module
    // stays.
    this.goals.items = [...goals.filter(({ isTarget }) => !isTarget), ...reached];
  }

  protected override onShow(): void {
    this.listen(SoulCastModule.Ins, SoulCastModuleEventType.InfoChanged, () => this.refresh());
    // Once the progress is due the popup closes with a message instead of drawing the goals again.
    this.listen(SoulCastModule.Ins, SoulCastModuleEventType.ProgressDue, () => {
      toast.show('铸魂进度已完成');
      this.close();
    });
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }
}

// The popup takes no arguments, so void drops what sampleCasting returns.
sampleArgs(SoulCastGoalPopup, () => void sampleCasting({ current: 10 }));

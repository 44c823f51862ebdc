/*
 * Shows one casting goal and leads the player to where it can be done. The goal itself brings the
 * progress, while texts, points and jump come from its row in TaskGoalTable.
 */
import { TaskGoalTable } from '../../../bag/task/taskTables';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { JumpMgr } from '../../../core/open/JumpMgr';
import { BtnColor } from '../../../data/BtnColor';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import type { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { CastGoal } from '../SoulCastModule';

/** Something to do that brings the casting forward, and the way there. */
@RegisterClass('SoulCastGoalItem')
export class SoulCastGoalItem extends BaseItem<CastGoal> {
  @field nameLabel!: Label;
  @field descLabel!: Label;
  @field pointsLabel!: Label;
  @field progressLabel!: Label;
  @field goBtn!: ColorBtn;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.goBtn, TouchEventType.Click, () => {
      // Data and row are read at the tap, not when the listener is set, so an item that has been
      // given another goal jumps for that one. A reached goal or one without a jump does nothing.
      const { jumpId } = this.row ?? {};
      if (!this.data.isTarget && jumpId) JumpMgr.Ins.jumpTo(jumpId);
    });
  }

  override onRefresh(): void {
    const { key, isTarget } = this.data;
    const { name = '', desc = '', castPoints = 0, target, jumpId } = this.row ?? {};
    this.nameLabel.string = name;
    this.descLabel.string = desc;
    this.pointsLabel.string = `获得：进度增加${castPoints}点`;
    // With key 3 and a first target of 10 this reads 3/10; without a target the right side is 0.
    this.progressLabel.string = `进度:${key}/${target?.get(0) ?? 0}`;
    // Yellow under the same condition as the jump above, so the colour tells whether a tap leads
    // anywhere.
    this.goBtn.color = !isTarget && jumpId ? BtnColor.YELLOW : BtnColor.GRAY;
    if (isTarget) this.goBtn.string = '已达成';
    else this.goBtn.string = jumpId ? '前往' : '未配置跳转';
  }

  private get row() {
    return TaskGoalTable.get(this.data.code);
  }
}

import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { BtnColor } from '../../../data/BtnColor';
import { GoodsState } from '../../../data/GoodsState';
import { field } from '../../../engine/fields';
import type { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { GameLabel } from '../../../ui/widgets/GameLabel';
import type { ProgressBarEx } from '../../../ui/widgets/ProgressBarEx';

export interface ScoreTaskRow {
  /** Of the task. */
  id: number;
  title: string;
  key: number;
  max: number;
  status: GoodsState;
  /** Points. */
  rewards: number;
  btnFunc(row: ScoreTaskRow): void;
}

const buttons: { readonly [state in GoodsState]?: readonly [text: string, color: BtnColor] } = {
  [GoodsState.CANGET]: ['领取', BtnColor.CLAIM],
  [GoodsState.UNFINISHED]: ['未达成', BtnColor.INACTIVE],
  [GoodsState.RECEIVED]: ['已领取', BtnColor.INACTIVE],
};

/** A task that brings points. */
@RegisterClass('ActScoreTaskItem')
export class ActScoreTaskItem extends BaseItem<ScoreTaskRow> {
  @field progressLb!: GameLabel;
  @field gradeLb!: GameLabel;
  @field tittle!: GameLabel;
  @field bar!: ProgressBarEx;
  @field btn!: ColorBtn;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.btn, TouchEventType.Click, () => this.data.btnFunc(this.data));
  }

  override onRefresh(): void {
    const { title, key, max, status, rewards } = this.data;
    const [label, color] = buttons[status]!;
    this.tittle.string = title;
    this.gradeLb.string = `积分 +${rewards}`;
    this.progressLb.string = `${key}/${max}`;
    this.bar.init(key, max);
    this.btn.setData({ label, color });
  }
}

import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { NumeralFormat } from '../../core/text/NumeralFormat';
import { BtnColor } from '../../data/BtnColor';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import type { ColorBtn } from '../../ui/common/button/ColorBtn';
import { BaseItem } from '../../ui/list/BaseItem';

export interface JumpLevel {
  /** From 1. */
  index: number;
  /** The highest one that can be played. */
  level: number;
  /** Points. */
  target: number;
  onClick?(level: JumpLevel): void;
}

@RegisterClass('JumpLevelItem')
export class JumpLevelItem extends BaseItem<JumpLevel> {
  @field caption!: Label;
  @field target!: Label;
  @field passed!: Node;
  @field btn!: ColorBtn;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.btn, TouchEventType.Click, () => this.data.onClick?.(this.data));
  }

  override onRefresh(): void {
    const { index, level, target } = this.data;
    const isOpen = level >= index;
    this.caption.string = `突破第${NumeralFormat.toChineseNumeral(index)}关`;
    this.target.string = `目标分数：${target}`;
    this.passed.active = level > index;
    this.btn.string = isOpen ? '开始游戏' : '未解锁';
    this.btn.color = isOpen ? BtnColor.YELLOW : BtnColor.GRAY;
  }
}

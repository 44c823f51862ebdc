import { RegisterClass } from '../../../core/base/RegisterClass';
import type { ClipAnimation } from '../../../engine/components/ClipAnimation';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import { BattleSceneComponent, type FloatText } from '../scene/BattleSceneComponent';

/** All damage since the battle began, less what was healed. Its clips are "show" and "hide". */
@RegisterClass('TotalDamageLabel')
export class TotalDamageLabel extends BattleSceneComponent {
  @field label?: Label;
  @field animation?: ClipAnimation;
  private total = 0;
  private isVisible = false;

  override onEnter(): void {
    this.reset();
  }

  override reset(): void {
    this.total = 0;
    if (this.isVisible) this.animation?.play('hide');
    this.isVisible = false;
  }

  override onFloatText({ value }: FloatText): void {
    if (!this.isVisible) this.animation?.play('show');
    this.isVisible = true;
    this.total -= value;
    if (this.label) this.label.string = `总伤害：${this.total}`;
  }
}

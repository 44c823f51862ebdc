import { RegisterClass } from '../../../core/base/RegisterClass';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { stopTweens, tween } from '../../../engine/tween';
import { BattleSceneComponent, type FloatText } from '../scene/BattleSceneComponent';

/** Seconds between the sizes of a beat. */
const STEP = 0.06;

/** How many units one cast has hurt. */
@RegisterClass('ComboCounter')
export class ComboCounter extends BattleSceneComponent {
  @field label?: Label;
  /** Beats at each further unit. */
  @field pulse?: Node;
  private casterId = 0;
  private skillId = 0;
  private readonly targets = new Set<number>();

  override onEnter(): void {
    this.setCombo(0, 0);
  }

  override reset(): void {
    this.setCombo(0, 0);
  }

  override setCombo(casterId: number, skillId: number): void {
    if (!casterId || casterId !== this.casterId) {
      this.targets.clear();
      this.node.opacity = 0;
      if (this.pulse) stopTweens(this.pulse);
      this.pulse?.setScale(1);
    }
    this.casterId = casterId;
    this.skillId = skillId;
  }

  override onFloatText({ casterId, skillId, entityId, value }: FloatText): void {
    const isCounted = casterId > 0 && casterId === this.casterId && skillId === this.skillId;
    if (!isCounted || value >= 0 || this.targets.has(entityId)) return;
    this.targets.add(entityId);
    this.node.opacity = 255;
    if (this.label) this.label.string = `x${this.targets.size}`;
    this.beat();
  }

  private beat(): void {
    const { pulse } = this;
    if (!pulse) return;
    stopTweens(pulse);
    const beats = tween(pulse);
    for (const scale of [1.3, 0.8, 1.1, 1]) beats.to(STEP, { scale }, { easing: 'backOut' });
    beats.start();
  }
}

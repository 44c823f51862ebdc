import { RegisterClass } from '../../../../core/base/RegisterClass';
import type { Node } from '../../../../engine/Node';
import { EffectGroup } from '../../../../ui/clips/EffectGroup';

/** What a buff makes of its unit's looks, for as long as it lasts. This one changes nothing. */
@RegisterClass('PlainBuffVisual')
export class PlainBuffVisual extends EffectGroup {
  protected unit?: Node;

  start(unit: Node): void {
    this.unit = unit;
    this.play();
  }

  override reset(): void {
    this.unit = undefined;
    super.reset();
  }
}

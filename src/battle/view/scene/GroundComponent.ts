import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { engine } from '../../../engine/Engine';

/** On a phone that is higher than its picture the ground reaches from edge to edge; it keeps its width, as it scrolls. */
@RegisterClass('GroundComponent')
export class GroundComponent extends BaseComponent {
  override update(): void {
    this.node.setScale(1, Math.max(1, engine.screen.visible.height / this.node.height));
  }
}

import type { Thing } from '../../../bag/item/ItemTable';
import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import type { ItemIcon } from '../../../ui/common/item/ItemIcon';
import type { SpinePlayer } from '../../../ui/widgets/SpinePlayer';

/** A prize on a ring. */
@RegisterClass('LotteryPrizeCell')
export class LotteryPrizeCell extends BaseComponent {
  @field item!: ItemIcon;
  /** Around what has been won. */
  @field frame!: Node;
  @field light!: SpinePlayer;

  show([kind, code, num]: Thing): void {
    this.item.data = { kind, code, num };
  }

  /** The frame stays. */
  playHitEffect(): void {
    this.frame.active = true;
    this.light.node.active = true;
    this.light.playOnce('idle', () => {
      this.light.node.active = false;
    });
  }

  clearHit(): void {
    this.frame.active = false;
    this.light.setCompletionListener(undefined);
    this.light.node.active = false;
  }
}

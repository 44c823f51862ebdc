import type { Thing } from '../../bag/item/ItemTable';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import type { NodeOwner } from '../../ui/view/NodeOwner';

const COUNTS = [1, 10] as const;

/**
 * The buttons for one draw and for ten: "onceBtn" and "tenBtn" of the view. The next draw waits until `rest` says that the
 * player has seen the last one, or that it was refused.
 *
 *     private readonly draws = new DrawButtons(this, count => this.actNotifyFirst<RingDraw>({ count }));
 */
export class DrawButtons {
  private isBusy = false;
  private _price?: Thing;

  constructor(
    private readonly view: NodeOwner,
    private readonly send: (count: number) => void,
  ) {}

  private get buttons(): ColorCostBtn[] {
    return ['onceBtn', 'tenBtn'].map(name => this.view.c(name, ColorCostBtn));
  }

  /** Of one draw. */
  get price(): Thing | undefined {
    return this._price;
  }

  set price(price: Thing | undefined) {
    this._price = price;
    this.buttons.forEach((button, i) => {
      button.cost = price && { kind: price[0], code: price[1], num: price[2] * COUNTS[i]! };
    });
  }

  /** For `onShow`. */
  listen(): void {
    this.buttons.forEach((button, i) => {
      this.view.listen(button, TouchEventType.Click, () => this.draw(COUNTS[i]!));
    });
    this.view.untilHidden(() => this.rest());
  }

  /** How many of the things that a draw costs the player has. */
  get owned(): number {
    return (this._price && EntityFactory.Ins.createByType(this._price[0], this._price[1])?.hasNum) ?? 0;
  }

  /** A draw asks for one thing, and ten draws for ten. */
  draw(count: number): void {
    if (this.isBusy) return;
    if (this.owned < count) {
      toast.show('道具不足');
      return;
    }
    this.isBusy = true;
    this.send(count);
  }

  rest(): void {
    this.isBusy = false;
  }
}

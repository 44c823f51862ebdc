import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { AlpacaPropType } from './alpacaProps';

export enum PropState {
  /** For an advert, or for nothing. */
  Offered = 0,
  Held = 1,
  Used = 2,
}

/** A prop below the heap. */
@RegisterClass('AlpacaPropButton')
export class AlpacaPropButton extends ColorBtn {
  @field propType = AlpacaPropType.GetOut;
  /** Says that there is one. */
  @field count!: Node;
  @field spAdd!: Node;
  private _stock = PropState.Offered;

  get stock(): PropState {
    return this._stock;
  }

  set stock(stock: PropState) {
    this._stock = stock;
    this.count.active = stock === PropState.Held;
    this.spAdd.active = stock === PropState.Offered;
    this.isGrey = stock === PropState.Used;
  }
}

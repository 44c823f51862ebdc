import type { Component } from '../../engine/Component';
import { field } from '../../engine/fields';
import type { AnyClass } from '../../engine/registry';

/** A picture or figure that sets the size of its node, and the side that it looks to. */
export function Flippable<Base extends AnyClass<Component>>(base: Base) {
  abstract class Flippable extends base {
    private _scale = 1;
    private _isFlipX = false;

    /** Of the node, in both directions. */
    @field
    get scale(): number {
      return this._scale;
    }

    set scale(scale: number) {
      this._scale = scale;
      this.node.setScale(this._isFlipX ? -scale : scale, scale);
    }

    @field
    get isFlipX(): boolean {
      return this._isFlipX;
    }

    set isFlipX(isFlipX: boolean) {
      this._isFlipX = isFlipX;
      this.scale = this._scale;
    }

    override onLoad(): void {
      super.onLoad();
      if (this._isFlipX || this._scale !== 1) this.scale = this._scale;
    }
  }
  return Flippable;
}

/*
 * Holds a checked state that taps and code change through the same setter. The nearest enabled
 * group above may refuse an uncheck, and unchecks the others after a check. Only a tap that really
 * changed the state is reported, first to the node's listeners, then to the bound handlers.
 */
import { Component } from '../Component';
import { field } from '../fields';
import type { BoundHandler } from '../input/BoundHandler';
import { tapPort } from '../input/Touch';
import type { Node } from '../Node';
import { registerClass } from '../registry';
import { ToggleGroup } from './ToggleGroup';

/** A tap flips it and sends "toggle". Code that sets it tells nobody. */
export class Toggle extends Component {
  /** Shown while it is checked. */
  @field checkMark?: Node;
  /** Called with the toggle and their own text. */
  @field handlers: BoundHandler[] = [];
  private _isChecked = false;

  @field
  get isChecked(): boolean {
    return this._isChecked;
  }

  set isChecked(value: boolean) {
    if (value === this._isChecked) return;
    const { group } = this;
    if (!value && group && !group.lets(this)) return;
    // Stored before the group is told: `choose` sets this toggle again, which must end at the
    // first check, and `lets` must find it checked to release the others.
    this._isChecked = value;
    this.showMark();
    if (value) group?.choose(this);
  }

  private get group(): ToggleGroup | undefined {
    for (let above = this.node.parent; above; above = above.parent) {
      const group = above.getComponent(ToggleGroup);
      if (group?.enabled) return group;
    }
    return undefined;
  }

  private showMark(): void {
    if (this.checkMark) this.checkMark.active = this._isChecked;
  }

  override onEnable(): void {
    this.showMark();
    this.group?.choose();
    this.node.on('touch-end', this.tap, this);
  }

  override onDisable(): void {
    this.node.off('touch-end', this.tap, this);
  }

  private tap(): void {
    const before = this._isChecked;
    this.isChecked = !before;
    // The last checked toggle of a group stays checked.
    if (this._isChecked === before) return;
    tapPort.noteTurn();
    this.node.emit('toggle', this);
    for (const handler of this.handlers) handler.emit(this);
  }
}

registerClass('Toggle', Toggle);

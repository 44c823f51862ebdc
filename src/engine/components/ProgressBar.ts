import { Component } from '../Component';
import { field } from '../fields';
import type { Node } from '../Node';
import { registerClass } from '../registry';

/** Shows a part of a whole by the width of a node. Sends "changed". */
export class ProgressBar extends Component {
  @field bar?: Node;
  /** Of the full bar; 0 for the width of the component's own node. */
  @field length = 0;
  private _progress = 0;

  /** 0 to 1. */
  @field
  get progress(): number {
    return this._progress;
  }

  set progress(value: number) {
    const progress = Math.min(1, Math.max(0, value || 0));
    if (this._progress === progress) return;
    this._progress = progress;
    this.show();
    this.node.emit('changed', this);
  }

  protected show(): void {
    if (this.bar) this.bar.width = this._progress * (this.length || this.node.width);
  }

  override onLoad(): void {
    this.show();
  }

  override nodeResized(): void {
    this.show();
  }
}

registerClass('ProgressBar', ProgressBar);

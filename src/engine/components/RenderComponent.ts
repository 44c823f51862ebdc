import { Component } from '../Component';
import { Change, markChanged } from '../changes';

/** Shows something at its node. How it is drawn is the display's business. */
export class RenderComponent extends Component {
  /** Tells the display that there is something new to show. */
  protected lookChanged(): void {
    if (this.node) markChanged(this.node, Change.Look);
  }

  override onEnable(): void {
    this.lookChanged();
  }

  override onDisable(): void {
    this.lookChanged();
  }
}

import { NodeOwner } from './NodeOwner';

/** Runs a part of a view: the view hands it the node, shows and hides it, and disposes of it with itself. */
export abstract class NodePanel<Args = undefined> extends NodeOwner {
  onOpen(_args: Args): void {}
  refresh(..._args: unknown[]): void {}

  showRoot(): void {
    if (!this.root) return;
    this.root.active = true;
    this.beginShow();
  }

  hide(): void {
    if (this.root) this.root.active = false;
    this.endShow();
  }

  /** Destroys the node too. */
  dispose(): void {
    this.hide();
    this.dropNodes();
  }
}

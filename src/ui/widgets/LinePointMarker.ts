import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { stopTweens, tween } from '../../engine/tween';
import type { SpinePlayer } from './SpinePlayer';

/** One point of the game in which all points are joined by a single line. */
@RegisterClass('LinePointMarker')
export class LinePointMarker extends BaseComponent {
  @field unvisited!: Node;
  @field visited!: Node;
  @field cursor!: Node;
  /** Where the line ends now. */
  @field current!: Node;
  @field completion!: SpinePlayer;
  /** Set on the one that follows the finger. */
  isCursor = false;

  override onEnable(): void {
    super.onEnable();
    if (this.isCursor) this.setCursor();
    else this.setGray();
  }

  setGray(): void {
    this.show(this.unvisited);
  }

  setVisited(): void {
    this.show(this.visited);
  }

  setCursor(): void {
    this.show(this.cursor);
  }

  /** All points are joined. */
  setCompleted(): void {
    this.show(this.visited, this.completion.node);
  }

  setCurrent(): void {
    this.show(this.current);
    tween(this.current).set({ scale: 0.8 }).to(0.5, { scale: 1.2 }).to(0.5, { scale: 0.8 }).repeatForever().start();
  }

  private show(...shown: Node[]): void {
    for (const node of [this.unvisited, this.visited, this.cursor, this.current, this.completion.node]) {
      stopTweens(node);
      node.active = shown.includes(node);
    }
  }
}

import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import { field } from '../../engine/fields';
import { stopTweens, tween } from '../../engine/tween';
import type { GameSprite } from '../../ui/widgets/GameSprite';

/** Which of the two buttons a note wants. */
export type NoteKind = 1 | 2;

const START = { x: 444, y: 0 };
/** Units a second. */
const SPEED = -200;
/** Where a note that was met flies to, from the line of the notes. */
const FLIGHT = { over: { x: 115, y: 413 }, to: { x: 413, y: 249 } };

export const noteIcon = (kind: NoteKind): string => ResPath.uiPath(`icon/${kind === 1 ? 'bell_red' : 'lyre_blue'}`);

/** A note that slides to the left. */
@RegisterClass('RhythmNoteComponent')
export class RhythmNoteComponent extends BaseComponent {
  @field icon!: GameSprite;
  kind: NoteKind = 1;
  /** From 1 on. */
  index = 0;
  /** Met or missed. */
  isUse = false;
  isMoving = false;

  begin(kind: NoteKind, index: number): void {
    this.kind = kind;
    this.index = index;
    this.isUse = false;
    this.isMoving = true;
    this.icon.source = noteIcon(kind);
    this.node.setPosition(START.x, START.y);
  }

  advance(dt: number): void {
    if (this.isMoving) this.node.x += dt * SPEED;
  }

  flyOff(done: () => void): void {
    this.isMoving = false;
    tween(this.node).bezier(1, FLIGHT.over, FLIGHT.over, FLIGHT.to).call(done).start();
  }

  /** Back to the pool. */
  override unuse(): void {
    this.isMoving = false;
    stopTweens(this.node);
  }
}

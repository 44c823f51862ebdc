/*
 * Turns a yes-or-no test into a clip node. `play` and `tick` both store what `execute` returns in
 * `result`, and the status, going from idle to active to done, keeps each from running out of
 * turn.
 */
import { RegisterClass } from '../../core/base/RegisterClass';
import { ActionStateType } from '../../core/enums/ActionStateType';
import { ActionNode } from './ActionNode';
import type { ClipDataNode } from './data/ClipDataNode';

/** A check: asked when it begins, and once more in its only tick. */
@RegisterClass('InstantAction')
export abstract class InstantAction<Data extends ClipDataNode = ClipDataNode> extends ActionNode<Data> {
  protected abstract execute(dt: number): boolean;

  override play(): void {
    if (this.status !== ActionStateType.Idle) return;
    this.status = ActionStateType.Active;
    this.result = this.execute(0);
  }

  override tick(dt: number): void {
    if (this.status !== ActionStateType.Active) return;
    this.status = ActionStateType.Done;
    // This answer replaces the one from `play`, so a parent that reads `result` after the tick
    // sees the later one.
    this.result = this.execute(dt);
  }

  override pause(): void {
    // Back to idle, so the next `play` asks again.
    if (this.status === ActionStateType.Active) this.status = ActionStateType.Idle;
  }

  override stop(): void {
    if (this.isDone) return;
    this.status = ActionStateType.Done;
    this.result = false;
  }

  override duration(): number {
    return 0;
  }

  /** The answer stays. */
  override finish(): void {
    this.status = ActionStateType.Done;
  }
}

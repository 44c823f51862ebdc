import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import { ProgressBarEx } from './ProgressBarEx';

/** A bar with equally long ways between its targets, however far apart their values are. */
@RegisterClass('SegmentProgressBar')
export class SegmentProgressBar extends ProgressBarEx {
  /** Share of the bar that leads to the first target; 0 for as much as to the others. */
  @field startRatio = 0;
  private _targets: readonly number[] = [];

  /** Ascending. */
  get targets(): readonly number[] {
    return this._targets;
  }

  set targets(targets: readonly number[]) {
    this._targets = [...targets].sort((a, b) => a - b);
    this.follow();
  }

  override getRate(value: number): number {
    const { _targets: targets, startRatio } = this;
    const count = targets.length;
    if (!count) return 0;
    const next = targets.findIndex(target => value < target);
    if (next < 0) return 1;
    const before = targets[next - 1] ?? 0;
    const passed = next + (value - before) / (targets[next]! - before);
    if (!startRatio || count === 1) return passed / count;
    return passed < 1 ? passed * startRatio : startRatio + ((passed - 1) * (1 - startRatio)) / (count - 1);
  }
}

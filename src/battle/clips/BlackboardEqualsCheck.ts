import { RegisterClass } from '../../core/base/RegisterClass';
import type { ClipResult } from '../../ui/clips/ClipResult';
import { ClipDataNode } from '../../ui/clips/data/ClipDataNode';
import { InstantAction } from '../../ui/clips/InstantAction';

/** Seconds after which nobody waits any longer. */
const LONGEST_WAIT = 10;

@RegisterClass('KeyValueRecord')
export class KeyValueRecord extends ClipDataNode {
  key = '';
  value = '';
}

/** Whether the stage has the value under the key. */
@RegisterClass('BlackboardEqualsCheck')
export class BlackboardEqualsCheck extends InstantAction<KeyValueRecord> {
  private timeLeft = LONGEST_WAIT;

  override init(data: KeyValueRecord, target?: ClipResult): void {
    super.init(data, target);
    this.timeLeft = LONGEST_WAIT;
  }

  protected override execute(dt: number): boolean {
    this.timeLeft -= dt;
    const value = this.owner?.getVar(this.data.key);
    return this.timeLeft < 0 || (value !== undefined && String(value) === this.data.value);
  }
}

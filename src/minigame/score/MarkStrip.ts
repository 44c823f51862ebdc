import { RegisterClass } from '../../core/base/RegisterClass';
import { ProgressTrack } from '../../ui/common/display/ProgressTrack';
import type { ScoreMark } from './marks';

/** Left of the best score's place, so that the player sees what they have reached last. */
const LOOK_BACK = 100;

/** What the scores of a game are worth, on a bar that is filled up to the best one. `markStrip` makes it. */
@RegisterClass('MarkStrip')
export class MarkStrip extends ProgressTrack {
  show(marks: readonly ScoreMark[], best: number): void {
    const targets = marks.map(([, mark]) => mark);
    this.setNodes(marks.map(([, mark, [reward]]) => ({ mark, reward, isReached: best >= mark })));
    this.setTargets(targets);
    this.setProgress(best);
    this.scrollToValue(best, -LOOK_BACK);
  }
}

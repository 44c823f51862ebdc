import type { Thing } from '../../bag/item/ItemTable';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ProgressTrack } from '../../ui/common/display/ProgressTrack';

export interface Milestone {
  mark: number;
  reward: Thing;
}

/** Left of the best score's place, so that the player sees what they have reached last. */
const LOOK_BACK = 100;

/** What the scores of a game are worth, on a bar that is filled up to the best one. `markStrip` makes it. */
@RegisterClass('MarkStrip')
export class MarkStrip extends ProgressTrack {
  show(milestones: readonly Milestone[], best: number): void {
    this.setNodes(milestones.map(milestone => ({ ...milestone, isReached: best >= milestone.mark })));
    this.setTargets(milestones.map(({ mark }) => mark));
    this.setProgress(best);
    this.scrollToValue(best, -LOOK_BACK);
  }
}

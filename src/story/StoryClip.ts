import type { StoryClipData } from '../battle/clips/StoryClipData';
import { RegisterClass } from '../core/base/RegisterClass';
import { ActionStateType } from '../core/enums/ActionStateType';
import type { ClipResult } from '../ui/clips/ClipResult';
import { TimelineClip } from '../ui/clips/TimelineClip';
import { StoryMgr } from './StoryMgr';

/** Before a battle a story is told, and the battle waits for its end. */
@RegisterClass('StoryClip')
export class StoryClip extends TimelineClip<StoryClipData> {
  /** A pause doesn't bring it back. */
  private isTold = false;

  override init(data: StoryClipData, target?: ClipResult): void {
    super.init(data, target);
    this.isTold = false;
  }

  protected override onPlay(): void {
    if (!this.isTold) StoryMgr.Ins.playStory(this.data.storyId);
    this.isTold = true;
  }

  override tick(): void {
    if (this.status === ActionStateType.Active && !StoryMgr.Ins.isPlaying(this.data.storyId)) this.end();
  }
}

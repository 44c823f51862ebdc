import type { StoryClipData } from '../battle/clips/StoryClipData';
import { RegisterClass } from '../core/base/RegisterClass';
import { ActionStateType } from '../core/enums/ActionStateType';
import type { ClipResult } from '../ui/clips/ClipResult';
import { TimelineClip } from '../ui/clips/TimelineClip';
import { MainStateMgr } from '../ui/state/MainStateMgr';
import { UIMgr } from '../ui/view/UIMgr';
import { StoryMgr } from './StoryMgr';

/** Seconds. Who strikes at the enemy that waits for the story would never see it. */
const PATIENCE = 3;

/** Before a battle of the adventure a story is told, and the battle waits for its end. */
@RegisterClass('StoryClip')
export class StoryClip extends TimelineClip<StoryClipData> {
  /** A pause doesn't bring it back. */
  private isTold = false;
  /** Seconds in which only the player's taps have held it up. */
  private waited = 0;

  override init(data: StoryClipData, target?: ClipResult): void {
    super.init(data, target);
    this.isTold = false;
    this.waited = 0;
  }

  protected override onPlay(): void {}

  override tick(dt: number): void {
    if (this.status !== ActionStateType.Active) return;
    if (!this.isTold) this.tell(dt);
    else if (!StoryMgr.Ins.isPlaying(this.data.storyId)) this.end();
  }

  /** It takes no tap from a pop-up that the player is in. Who has gone on to another screen is told nothing. */
  private tell(dt: number): void {
    const { isHomeFree, isHomeCalm } = MainStateMgr.Ins;
    if (!UIMgr.Ins.getView('HangupView')?.visible) this.end();
    else if (isHomeCalm || (isHomeFree && this.waited > PATIENCE)) {
      this.isTold = true;
      StoryMgr.Ins.playStory(this.data.storyId);
    } else if (isHomeFree) this.waited += dt;
  }
}

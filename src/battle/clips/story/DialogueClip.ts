import { RegisterClass } from '../../../core/base/RegisterClass';
import type { ClipResult } from '../../../ui/clips/ClipResult';
import { TimelineClipData } from '../../../ui/clips/data/TimelineClipData';
import { TimelineClip } from '../../../ui/clips/TimelineClip';

@RegisterClass('DialogueClipData')
export class DialogueClipData extends TimelineClipData {
  /** In `StoryDialogueTable`. */
  LineId = 0;
  IsFirst = false;
  IsLast = false;
}

/** Somebody says a line. It lasts until the player has read it, however long that takes. */
@RegisterClass('DialogueClip')
export class DialogueClip extends TimelineClip<DialogueClipData> {
  /** A pause doesn't make anybody repeat what they have said. */
  private isSaid = false;

  override init(data: DialogueClipData, target?: ClipResult): void {
    super.init(data, target);
    this.isSaid = false;
  }

  protected override onPlay(): void {
    if (this.isSaid) return;
    this.isSaid = true;
    const { LineId, IsFirst, IsLast } = this.data;
    if (this.owner) this.owner.talk(LineId, IsFirst, IsLast, () => this.stop());
    else this.end();
  }

  override tick(): void {}
}

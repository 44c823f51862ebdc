import { RegisterClass } from '../../core/base/RegisterClass';
import { TimelineClipData } from '../../ui/clips/data/TimelineClipData';
import { TimelineClip } from '../../ui/clips/TimelineClip';

@RegisterClass('SoundClipData')
export class SoundClipData extends TimelineClipData {
  Sound = '';
}

@RegisterClass('SoundClip')
export class SoundClip extends TimelineClip<SoundClipData> {
  protected override onPlay(): void {
    if (this.data.Sound) this.owner?.playSound(this.data.Sound);
  }
}

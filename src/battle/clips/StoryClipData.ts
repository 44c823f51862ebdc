import { RegisterClass } from '../../core/base/RegisterClass';
import { TimelineClipData } from '../../ui/clips/data/TimelineClipData';

@RegisterClass('StoryClipData')
export class StoryClipData extends TimelineClipData {
  storyId = 0;
}

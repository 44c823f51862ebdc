import { RegisterClass } from '../../../core/base/RegisterClass';
import { ClipDataNode } from './ClipDataNode';

@RegisterClass('TimelineClipData')
export class TimelineClipData extends ClipDataNode {
  /** Seconds. */
  Duration = 0;
}

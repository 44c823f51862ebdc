import { TimelineClipData } from '../../../ui/clips/data/TimelineClipData';

/** Of clips that are about somebody in a story. */
export abstract class ActorClipData extends TimelineClipData {
  /** The actor; "0" is the player. */
  PID = '';
}

/*
 * Leaves playing, ticking and ending entirely to `CompositeClip`, and adds only registered types
 * of its own for clip and data.
 */
import { RegisterClass } from '../../core/base/RegisterClass';
import { CompositeClip } from './CompositeClip';
import { CompositeClipData } from './data/CompositeClipData';

@RegisterClass('ParallelClipData')
export class ParallelClipData extends CompositeClipData {}

/** All at once. */
@RegisterClass('ParallelClip')
export class ParallelClip extends CompositeClip<ParallelClipData> {}

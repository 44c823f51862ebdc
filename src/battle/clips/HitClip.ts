import { RegisterClass } from '../../core/base/RegisterClass';
import { BuffEffectView } from '../../ui/clips/BuffEffectView';
import { HitEffectData } from '../../ui/clips/data/HitEffectData';

@RegisterClass('HitClipData')
export class HitClipData extends HitEffectData {}

/** The targets are hit. */
@RegisterClass('HitClip')
export class HitClip extends BuffEffectView<HitClipData> {}

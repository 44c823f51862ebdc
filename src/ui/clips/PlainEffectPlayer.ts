import { RegisterClass } from '../../core/base/RegisterClass';
import { EffectPlayer } from './EffectPlayer';

/** Timelines and prefabs name it. */
@RegisterClass('PlainEffectPlayer')
export class PlainEffectPlayer extends EffectPlayer {}

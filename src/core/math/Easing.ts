/*
 * Finds the engine curve for an `EaseType` by using its number as an index. Linear comes first,
 * then In, Out and InOut of each family, so index 4 is `quadIn`. Reordering `families` would shift
 * the curves against the enum.
 */
import { type Easing as EasingFunction, easings } from '../../engine/easing';
import type { EaseType } from '../enums/EaseType';

const families = ['sine', 'quad', 'cubic', 'quart', 'quint', 'expo', 'circ', 'elastic', 'back', 'bounce'] as const;

/** By `EaseType`. */
const curves: readonly EasingFunction[] = [
  easings.linear,
  ...families.flatMap(name => [easings[`${name}In`], easings[`${name}Out`], easings[`${name}InOut`]]),
];

export class Easing {
  static getEase(type: EaseType): EasingFunction | undefined {
    return curves[type];
  }

  /** For a step of an engine tween. */
  static tweenOpts(type: EaseType): { easing: EasingFunction | undefined } {
    return { easing: Easing.getEase(type) };
  }
}

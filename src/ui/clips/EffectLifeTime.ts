import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';

/** On the prefab of an effect: how long it lives. */
@RegisterClass('EffectLifeTime')
export class EffectLifeTime extends BaseComponent {
  /** Seconds. */
  @field time = 5;
}

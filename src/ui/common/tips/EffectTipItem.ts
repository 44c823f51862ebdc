import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';

/** On the root of a prefab that `EffectTipMgr` shows over the game. */
@RegisterClass('EffectTipItem')
export abstract class EffectTipItem<Params = unknown> extends BaseComponent {
  /** Also called again while it shows something. After `onDone` it is gone; a tip may hide itself instead. */
  abstract show(params: Params, onDone: () => void): void;
}

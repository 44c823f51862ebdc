import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';

/** A box of a command. */
@RegisterClass('GMCommandParasm')
export class GMCommandParasm {
  /** What belongs into it; seen while it is empty. */
  @field tips_name = '';
  /** Its text until somebody types another one. */
  @field defaule = '';
}

import { RegisterClass } from '../base/RegisterClass';

/** A stored number or text. */
@RegisterClass('CacheValue')
export class CacheValue {
  data = '';
  /** "number" or "string" */
  kind = '';
}

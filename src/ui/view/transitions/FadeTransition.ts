import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import { ViewTransition } from './ViewTransition';

@RegisterClass('FadeTransition')
export class FadeTransition extends ViewTransition {
  /** 0 to 1. */
  @field fromAlpha = 0;
  @field toAlpha = 1;

  protected override look(way: 'open' | 'close') {
    return { opacity: 255 * (way === 'open' ? this.toAlpha : this.fromAlpha) };
  }
}

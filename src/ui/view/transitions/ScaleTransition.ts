import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import { ViewTransition } from './ViewTransition';

@RegisterClass('ScaleTransition')
export class ScaleTransition extends ViewTransition {
  @field fromScale = 0.5;
  @field toScale = 1;

  protected override look(way: 'open' | 'close') {
    return { scale: way === 'open' ? this.toScale : this.fromScale };
  }
}

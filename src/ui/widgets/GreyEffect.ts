import { RegisterClass } from '../../core/base/RegisterClass';
import { builtInMaterial } from '../../engine/assets/Material';
import type { RenderComponent } from '../../engine/components/RenderComponent';
import { Skeleton } from '../../engine/components/Skeleton';
import { MaterialEffect } from './MaterialEffect';

/** Shows its node without colours. */
@RegisterClass('GreyEffect')
export class GreyEffect extends MaterialEffect {
  protected materialOf(renderer: RenderComponent) {
    return builtInMaterial(renderer instanceof Skeleton ? 'skeleton-grey' : 'sprite-grey');
  }
}

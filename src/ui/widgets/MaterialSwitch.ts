import { RegisterClass } from '../../core/base/RegisterClass';
import { Material } from '../../engine/assets/Material';
import { MaterialEffect } from './MaterialEffect';

const dimmed = new Material('dimmed');

/** Shows its node darker: what can't be chosen now. */
@RegisterClass('MaterialSwitch')
export class MaterialSwitch extends MaterialEffect {
  protected materialOf() {
    return dimmed;
  }
}

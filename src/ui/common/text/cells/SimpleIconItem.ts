import { RegisterClass } from '../../../../core/base/RegisterClass';
import { field } from '../../../../engine/fields';
import type { GameSprite } from '../../../widgets/GameSprite';
import { DataHolderComponent } from './DataHolderComponent';

/** The same with a picture, which is the prefab's. */
@RegisterClass('SimpleIconItem')
export class SimpleIconItem extends DataHolderComponent {
  @field sprite?: GameSprite;
}

import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import type { GameSprite } from '../../ui/widgets/GameSprite';

/** A picture and an icon that belong together. */
@RegisterClass('HeroIconHolder')
export class HeroIconHolder extends BaseComponent {
  @field sprite?: GameSprite;
  @field icon?: ItemIcon;
  data?: object;
}

import { BaseComponent } from '../../../../core/base/BaseComponent';
import { RegisterClass } from '../../../../core/base/RegisterClass';
import { field } from '../../../../engine/fields';
import type { GameSprite } from '../../../widgets/GameSprite';

/** A list cell that is a picture, whose path is one field of its data. */
@RegisterClass('FieldSpriteComponent')
export class FieldSpriteComponent extends BaseComponent {
  @field fieldName = 'icon';
  @field sprite?: GameSprite;

  set data(data: object | undefined) {
    if (data && this.sprite) this.sprite.source = (data as Record<string, string>)[this.fieldName] ?? '';
  }
}

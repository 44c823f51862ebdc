import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import type { TrapHero } from './trapBoard';

@RegisterClass('TrapCardItem')
export class TrapCardItem extends BaseComponent {
  @field cost!: GameLabel;
  @field icon!: GameSprite;
  @field highlight!: Node;
  private _data!: TrapHero;

  get data(): TrapHero {
    return this._data;
  }

  set data(hero: TrapHero) {
    this._data = hero;
    this.cost.string = String(hero.costNum);
    this.icon.source = hero.icon;
  }
}

import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import { GameSprite } from './GameSprite';

/** Lets a prefab name the picture of a `GameSprite` elsewhere in it. */
@RegisterClass('SpritePathComponent')
export class SpritePathComponent extends BaseComponent {
  /** The one of its own node, unless another one is set. */
  @field imgSp?: GameSprite;
  private _imgPath = '';

  override get requires() {
    return [GameSprite];
  }

  /** Empty, it leaves the picture as it is. */
  @field
  get imgPath(): string {
    return this._imgPath;
  }

  set imgPath(path: string) {
    this._imgPath = path;
    this.apply();
  }

  override onLoad(): void {
    super.onLoad();
    this.apply();
  }

  private apply(): void {
    const sprite = this.imgSp ?? this.getComponent(GameSprite);
    if (this._imgPath && sprite) sprite.source = this._imgPath;
  }
}

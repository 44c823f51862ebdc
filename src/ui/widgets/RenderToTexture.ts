import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { SpriteFrame } from '../../engine/assets/SpriteFrame';
import { Texture } from '../../engine/assets/Texture';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import type { GameSprite } from './GameSprite';

/**
 * Shows what stands in `captureRoot` once more, as a picture.
 * TODO: the display can't draw into textures yet, so the picture is transparent.
 */
@RegisterClass('RenderToTexture')
export class RenderToTexture extends BaseComponent {
  @field captureRoot?: Node;
  @field displaySprite?: GameSprite;
  private picture?: SpriteFrame;

  override onEnable(): void {
    super.onEnable();
    const { captureRoot: root, displaySprite: sprite } = this;
    if (!root || !sprite || sprite.frame) return;
    const width = Math.floor(root.width);
    const height = Math.floor(root.height);
    this.picture = new SpriteFrame(Texture.fromPixels(new Uint8Array(width * height * 4), width, height));
    sprite.sizeMode = 'custom';
    sprite.frame = this.picture;
  }

  /** The sprite was the picture's only holder. */
  override onDisable(): void {
    super.onDisable();
    if (this.picture && this.displaySprite?.frame === this.picture) this.displaySprite.frame = undefined;
    this.picture = undefined;
  }
}

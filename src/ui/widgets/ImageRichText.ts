import { RegisterClass } from '../../core/base/RegisterClass';
import { RichText, RichTextSegment } from '../../engine/components/RichText';
import type { ImagePart } from '../../engine/text/markup';
import { GameSprite } from './GameSprite';

/** Of a picture without a width or height of its own. */
const IMAGE_SIZE = 83;

/** A text with markup whose pictures are found by their paths. What players wrote goes through `escapeMarkup` first. */
@RegisterClass('ImageRichText')
export class ImageRichText extends RichText {
  /** For the next pictures. */
  private freeImgs: RichTextSegment[] = [];

  /** A hidden text holds no pictures. It finds them again when it is shown. */
  override onDisable(): void {
    super.onDisable();
    for (const node of [...this.segments, ...this.freeImgs]) node.getComponent(GameSprite)?.clear();
    this.remeasure();
  }

  override onDestroy(): void {
    for (const image of this.freeImgs) image.destroy();
    super.onDestroy();
  }

  /** The first picture gets the first one's node again: mostly it is the same and need not be loaded anew. */
  protected override rebuild(): void {
    this.freeImgs.unshift(...this.segments.filter(segment => segment.getComponent(GameSprite)));
    super.rebuild();
    for (const image of this.freeImgs) image.getComponent(GameSprite)!.clear();
  }

  protected override makeImage({ src }: ImagePart): RichTextSegment {
    const image = this.freeImgs.shift() ?? new RichTextSegment();
    const sprite = image.getComponent(GameSprite) ?? image.addComponent(GameSprite);
    sprite.type = 'sliced';
    sprite.sizeMode = 'custom';
    sprite.source = src;
    image.setSize(IMAGE_SIZE, IMAGE_SIZE);
    return image;
  }
}

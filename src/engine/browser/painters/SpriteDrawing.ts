import { Container, Graphics, NineSliceSprite, Sprite as PixiSprite, Rectangle, Texture, TilingSprite } from 'pixi.js';
import type { Sprite } from '../../components/Sprite';
import type { PointLike, Rect } from '../../math';
import { lookOf } from '../look';
import type { Drawing } from '../paint';
import { textureOf } from '../textures';

type Kind = 'plain' | 'sliced' | 'tiled' | 'radial';

/** The world's y grows upwards, so every picture is turned over once more. */
export class SpriteDrawing implements Drawing {
  view: Container;
  unit?: PointLike;
  private kind: Kind;
  /** What a bar shows of its picture. It is destroyed with each change, since the picture's source would keep it. */
  private shownPart?: Texture;

  constructor(private readonly sprite: Sprite) {
    this.kind = this.kindNow();
    this.view = this.makeView();
  }

  update(): boolean {
    const { sprite } = this;
    const kind = this.kindNow();
    if (kind !== this.kind) {
      this.view.destroy({ children: true });
      this.kind = kind;
      this.view = this.makeView();
      this.unit = undefined;
    }
    const { grey, tint } = lookOf(sprite);
    const texture = textureOf(sprite.frame, grey);
    const isEmpty = kind === 'radial' && !sprite.fillRange; // browsers complain of masks without an area, in each frame
    const rect = sprite.pictureRect;
    const shown = sprite.type === 'filled' && kind === 'plain' ? filledPart(sprite, rect) : rect;
    if (!sprite.enabled || texture === Texture.EMPTY || isEmpty || !shown.width || !shown.height) return false;
    this.view.tint = tint;
    this.place(texture, rect, shown);
    return true;
  }

  destroy(): void {
    this.view.destroy({ children: true });
    this.shownPart?.destroy();
  }

  private kindNow(): Kind {
    const { type, fillType } = this.sprite;
    if (type === 'filled') return fillType === 'radial' ? 'radial' : 'plain';
    if (type === 'simple') return this.sprite.getMaterial().effect === 'scroll' ? 'tiled' : 'plain';
    return type;
  }

  private makeView(): Container {
    if (this.kind === 'sliced') return new NineSliceSprite({ texture: Texture.EMPTY });
    if (this.kind === 'tiled') return new TilingSprite({ texture: Texture.EMPTY });
    if (this.kind === 'plain') return new PixiSprite();
    const view = new Container();
    view.addChild(new PixiSprite());
    view.mask = view.addChild(new Graphics());
    return view;
  }

  private place(texture: Texture, rect: Rect, shown: Rect): void {
    const { view, sprite } = this;
    if (view instanceof NineSliceSprite || view instanceof TilingSprite) {
      view.texture = texture;
      if (view instanceof NineSliceSprite) {
        const { left, top, right, bottom } = sprite.frame!.borders;
        view.leftWidth = left;
        view.topHeight = top;
        view.rightWidth = right;
        view.bottomHeight = bottom;
      }
      view.setSize(rect.width, rect.height);
      view.anchor.set(-rect.x / rect.width, rect.top / rect.height);
      this.unit = { x: 1, y: -1 };
      if (view instanceof TilingSprite && sprite.type === 'simple') scroll(view, sprite);
      return;
    }
    const picture = (this.kind === 'radial' ? view.children[0] : view) as PixiSprite;
    const before = this.shownPart;
    this.shownPart = shown === rect ? undefined : cut(texture, rect, shown);
    picture.texture = this.shownPart ?? texture;
    before?.destroy();
    const { width, height } = picture.texture.orig;
    picture.anchor.set(-shown.x / shown.width, shown.top / shown.height);
    const unit = { x: shown.width / (width || 1), y: -shown.height / (height || 1) };
    if (this.kind === 'plain') {
      this.unit = unit;
      return;
    }
    picture.scale.set(unit.x, unit.y);
    drawSector(view.mask as Graphics, sprite, rect);
  }
}

/** The part of a turn that a radial filling shows, larger than the picture. */
function drawSector(mask: Graphics, { fillStart, fillRange, fillCenter }: Sprite, rect: Rect): void {
  const x = rect.x + rect.width * fillCenter.x;
  const y = rect.y + rect.height * fillCenter.y;
  const from = fillStart * 2 * Math.PI;
  const to = (fillStart + fillRange) * 2 * Math.PI;
  mask
    .clear()
    .moveTo(x, y)
    .arc(x, y, rect.width + rect.height, from, to, to < from)
    .fill(0xffffff);
}

/** One tile fills the node; it has gone to the right and up for `time` seconds, `speed` of its `size` in each. */
function scroll(view: TilingSprite, sprite: Sprite): void {
  const { time, speed, size } = sprite.getMaterial().values as { time?: number; speed?: PointLike; size?: PointLike };
  const { width, height } = view.texture.orig;
  view.tileScale.set(view.width / width, view.height / height);
  if (!time || !speed || !size) return;
  const gone = { x: (time * speed.x * size.x) / width, y: (-time * speed.y * size.y) / height };
  view.tilePosition.set((gone.x % 1) * view.width, (gone.y % 1) * view.height);
}

/** The share of the rectangle that a bar shows. */
function filledPart({ fillType, fillStart, fillRange }: Sprite, rect: Rect): Rect {
  const begin = Math.min(1, Math.max(0, Math.min(fillStart, fillStart + fillRange)));
  const end = Math.min(1, Math.max(0, Math.max(fillStart, fillStart + fillRange)));
  const part = rect.clone();
  if (fillType === 'horizontal') {
    part.x += rect.width * begin;
    part.width = rect.width * (end - begin);
  } else {
    part.y += rect.height * begin;
    part.height = rect.height * (end - begin);
  }
  return part;
}

function cut(texture: Texture, whole: Rect, part: Rect): Texture {
  if (part.width <= 0 || part.height <= 0) return Texture.EMPTY;
  const { frame } = texture;
  const scaleX = frame.width / whole.width;
  const scaleY = frame.height / whole.height;
  return new Texture({
    source: texture.source,
    frame: new Rectangle(
      frame.x + (part.x - whole.x) * scaleX,
      frame.y + (whole.top - part.top) * scaleY,
      part.width * scaleX,
      part.height * scaleY,
    ),
  });
}

import type { SpriteFrame } from '../assets/SpriteFrame';
import { field } from '../fields';
import { Rect, Size, Vec2 } from '../math';
import { registerClass } from '../registry';
import { RenderComponent } from './RenderComponent';

export type SpriteType = 'simple' | 'sliced' | 'tiled' | 'filled';
export type FillType = 'horizontal' | 'vertical' | 'radial';
/**
 * Whether the node takes the picture's size: never, that of the visible part, or that before trimming.
 * "auto" is "trimmed" for as long as nobody else gives the node a size.
 */
export type SizeMode = 'auto' | 'custom' | 'trimmed' | 'raw';

/** A picture. */
export class Sprite extends RenderComponent {
  protected _frame?: SpriteFrame;
  private _type: SpriteType = 'simple';
  private _sizeMode: SizeMode = 'auto';
  private _fillType: FillType = 'horizontal';
  private _fillStart = 0;
  private _fillRange = 1;
  private _fillCenter = new Vec2(0.5, 0.5);
  /** The size that the node last got from its picture. */
  @field protected fittedSize = new Size();

  /** Without one, or before its texture is loaded, nothing is drawn. */
  @field
  get frame(): SpriteFrame | undefined {
    return this._frame;
  }

  set frame(frame: SpriteFrame | undefined) {
    if (this._frame === frame) return;
    this._frame = frame;
    this.showFrame();
  }

  override get isEmpty(): boolean {
    return !this._frame?.texture?.loaded;
  }

  @field
  get type(): SpriteType {
    return this._type;
  }

  set type(value: SpriteType) {
    this._type = value;
    this.lookChanged();
  }

  @field
  get sizeMode(): SizeMode {
    return this._sizeMode;
  }

  set sizeMode(value: SizeMode) {
    this._sizeMode = value;
    this.fitNode();
  }

  @field
  get fillType(): FillType {
    return this._fillType;
  }

  set fillType(value: FillType) {
    this._fillType = value;
    this.lookChanged();
  }

  /** Where filling begins: a share of the width from the left, of the height from below, or of a turn from the right. */
  @field
  get fillStart(): number {
    return this._fillStart;
  }

  set fillStart(value: number) {
    this._fillStart = value;
    this.lookChanged();
  }

  /** The share of the picture that shows, 0 to 1. */
  @field
  get fillRange(): number {
    return this._fillRange;
  }

  set fillRange(value: number) {
    if (this._fillRange === value) return;
    this._fillRange = value;
    this.lookChanged();
  }

  /** Of radial filling: shares of width and height from the lower left corner. */
  @field
  get fillCenter(): Vec2 {
    return this._fillCenter.clone();
  }

  set fillCenter(value: Vec2) {
    this._fillCenter = value.clone();
    this.lookChanged();
  }

  /** A prefab's picture has not been fitted yet; a size that was given since then stays. */
  override onLoad(): void {
    if (!this.fittedSize.width || !this._frame?.loaded) this.showFrame();
  }

  /** Where the picture goes, around the node's origin: the node's rectangle, less the edges trimmed off a raw one. */
  get pictureRect(): Rect {
    const rect = this.node.localRect();
    const frame = this._frame;
    if (this._sizeMode !== 'raw' || this._type !== 'simple' || !frame) return rect;
    const scaleX = rect.width / frame.originalSize.width;
    const scaleY = rect.height / frame.originalSize.height;
    const width = frame.rect.width * scaleX;
    const height = frame.rect.height * scaleY;
    const { x, y } = rect.center;
    return new Rect(x + frame.offset.x * scaleX - width / 2, y + frame.offset.y * scaleY - height / 2, width, height);
  }

  /** Looks again in every frame until the picture itself is there. */
  private showFrame(): void {
    this.unschedule(this.showFrame);
    if (this._frame && (this.isEmpty || !this._frame.loaded)) this.scheduleOnce(this.showFrame);
    this.fitNode();
    this.lookChanged();
  }

  private fitNode(): void {
    const { node, _frame: frame, _sizeMode: mode, fittedSize: fitted } = this;
    if (!frame || this.isEmpty || mode === 'custom') return;
    const hasOwnSize = (node.width || node.height) && (node.width !== fitted.width || node.height !== fitted.height);
    if (mode === 'auto' && hasOwnSize) return;
    const { width, height } = mode === 'raw' ? frame.originalSize : frame.rect;
    this.fittedSize = new Size(width, height);
    node.setSize(width, height);
  }
}

registerClass('Sprite', Sprite);

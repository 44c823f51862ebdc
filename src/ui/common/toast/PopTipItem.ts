import { RegisterClass } from '../../../core/base/RegisterClass';
import type { PoolObject } from '../../../core/pool/ObjectPool';
import { QualityColor } from '../../../data/Quality';
import { Color } from '../../../engine/Color';
import { Layout } from '../../../engine/components/Layout';
import type { Node } from '../../../engine/Node';
import { type Tween, tween } from '../../../engine/tween';
import type { ItemEntity } from '../../../net/entity/ItemEntity';
import { DispatcherComponent } from '../../view/DispatcherComponent';
import { GameLabel } from '../../widgets/GameLabel';
import { GameSprite } from '../../widgets/GameSprite';
import { ImageRichText } from '../../widgets/ImageRichText';

export enum TipItemEvent {
  Start = 0,
  /** Its time on the screen is over. */
  Done = 1,
}

/** A text, which may hold markup, or something that the player has got. */
export type TipContent = string | Pick<ItemEntity, 'name' | 'num' | 'quality' | 'icon'>;

/** Of the background, above and below the text together. */
const MARGIN = 13;

/** One toast. */
@RegisterClass('PopTipItem')
export class PopTipItem extends DispatcherComponent implements PoolObject {
  static readonly ScaleTo = 1;
  /** Seconds. */
  static readonly PopTime = 0.2;
  static readonly StayTime = 2;
  static readonly MoveTime = 0.5;

  private readonly _label = this.c('Text', ImageRichText);
  private readonly iconRow = this.c('iconRow', Layout);
  private readonly _icon = this.c('icon', GameSprite);
  private readonly itemLabel = this.c('itemLabel', GameLabel);
  private readonly bg = this.g('bg');
  private popTween?: Tween<Node>;
  private moveTween?: Tween<Node>;

  get body(): Node {
    return this.root!;
  }

  get height(): number {
    return this.body.height;
  }

  /** The text, or the name and amount of a thing. */
  get info(): string {
    return this._label.node.active ? this._label.string : this.itemLabel.string;
  }

  play(content: TipContent, x = 0, y = 0): void {
    const isText = typeof content === 'string';
    this._label.node.active = isText;
    this.iconRow.node.active = !isText;
    const shown = isText ? this.showText(content) : this.showItem(content);
    this.bg.height = shown.height + MARGIN;
    this.body.height = this.bg.height;
    this.body.active = true;
    this.body.setPosition(x, y);
    this.body.setScale(0);
    this.popTween?.stop();
    this.popTween = tween(this.body)
      .to(PopTipItem.PopTime, { scale: PopTipItem.ScaleTo }, { easing: 'backOut' })
      .delay(PopTipItem.StayTime)
      .call(() => this.emit(TipItemEvent.Done))
      .start();
  }

  /** Makes room for a newer one. */
  moveTo(y: number): void {
    this.moveTween?.stop();
    this.moveTween = tween(this.body).to(PopTipItem.MoveTime, { y }, { easing: 'circOut' }).start();
  }

  impl(): void {}

  recover(): void {
    this.offAll();
    this.popTween?.stop();
    this.moveTween?.stop();
    this._icon.clear();
    this.body.removeFromParent();
    this.body.active = false;
    this.body.setScale(1);
  }

  private showText(text: string): Node {
    this._label.string = text;
    this._label.measureNow();
    return this._label.node;
  }

  private showItem({ name, num, quality, icon }: Exclude<TipContent, string>): Node {
    this.itemLabel.string = `${name}x${num}`;
    this.itemLabel.node.color = Color.fromHex(QualityColor[quality] ?? '');
    this._icon.source = icon;
    this._icon.node.active = icon !== '';
    return this.iconRow.node;
  }
}

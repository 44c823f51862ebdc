import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import type { SpriteFrame } from '../../../engine/assets/SpriteFrame';
import { Color } from '../../../engine/Color';
import type { Label } from '../../../engine/components/Label';
import type { Sprite } from '../../../engine/components/Sprite';
import { field } from '../../../engine/fields';
import { stopTweens, tween } from '../../../engine/tween';

/** What stands beside a number. */
export enum TextPicture {
  Strike = 0,
  Cure = 1,
  Poison = 2,
  Fire = 3,
  Bleed = 4,
}

/** Only the parts that are named are shown. Colours are "#rrggbb". */
export interface TextLook {
  /** Before the number. */
  word?: string;
  wordColor?: string;
  picture?: TextPicture;
  /** Of the number. */
  color?: string;
  /** How large it is, beside others. */
  size?: number;
}

/** A word or number that rises over a unit. */
@RegisterClass('RisingText')
export class RisingText extends BaseComponent {
  @field word?: Label;
  @field amount?: Label;
  @field picture?: Sprite;
  /** By `TextPicture`. */
  @field pictures: SpriteFrame[] = [];

  show(text: string, { word = '', wordColor, picture, color }: TextLook): void {
    write(this.word, word, wordColor);
    write(this.amount, color ? text : '', color);
    if (!this.picture) return;
    this.picture.node.active = picture !== undefined;
    this.picture.frame = picture === undefined ? undefined : this.pictures[picture];
  }

  /** Pops up at the place, drifts upwards and shrinks away. */
  rise(x: number, y: number, speed: number, size: number, onEnd: () => void): void {
    const { node } = this;
    node.setPosition(x, y);
    node.setScale(2.5 * size);
    tween(node)
      .to(0.15 / speed, { scale: size, y: y + 15 }, { easing: 'backOut' })
      .to(0.7 / speed, { y: y + 50 })
      .to(0.15 / speed, { scale: 0.3 * size, y: y + 65 }, { easing: 'circIn' })
      .call(onEnd)
      .start();
  }

  stop(): void {
    stopTweens(this.node);
  }
}

function write(label: Label | undefined, text: string, color = '#ffffff'): void {
  if (!label) return;
  label.node.active = text !== '';
  label.string = text;
  label.node.color = Color.fromHex(color);
}

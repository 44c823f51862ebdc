import { Color } from '../../engine/Color';
import { Label } from '../../engine/components/Label';
import { Node } from '../../engine/Node';
import { port } from '../../engine/port';
import { RegisterClass } from '../base/RegisterClass';
import type { PoolObject } from './ObjectPool';

const FONT_SIZE = 26;

/** Puts the game's font on a label; the interface fills it. Until then the default font serves. */
const gameFont = port({ apply: (_label: Label): void => {} });

/** A text on a node of its own. */
@RegisterClass('PooledLabel')
export class PooledLabel implements PoolObject {
  readonly root = new Node('PooledLabel');
  private label?: Label;

  impl(): void {
    if (this.label) return;
    this.label = this.root.addComponent(Label);
    this.label.fontSize = FONT_SIZE;
    this.label.lineHeight = FONT_SIZE;
    gameFont.apply(this.label);
  }

  /** Colour as 0xRRGGBB. */
  init(text: string, color: number): void {
    this.root.color = Color.fromNumber(color);
    if (this.label) this.label.string = text;
  }

  recover(): void {}
}

/*
 * Builds a node with its one text component once, so that reuse saves making both. The hooks reset
 * nothing: a label from the pool shows its former text and colour until `init` is called.
 */
import { Color } from '../../engine/Color';
import { Label } from '../../engine/components/Label';
import { Node } from '../../engine/Node';
import { RegisterClass } from '../base/RegisterClass';
import type { PoolObject } from './ObjectPool';

const FONT_SIZE = 26;

/** A text on a node of its own. */
@RegisterClass('PooledLabel')
export class PooledLabel implements PoolObject {
  readonly root = new Node('PooledLabel');
  private readonly label = this.root.addComponent(Label);

  constructor() {
    this.label.fontSize = FONT_SIZE;
    this.label.lineHeight = FONT_SIZE;
  }

  /** Colour as 0xRRGGBB. */
  init(text: string, color: number): void {
    this.root.color = Color.fromNumber(color);
    this.label.string = text;
  }

  impl(): void {}
  recover(): void {}
}

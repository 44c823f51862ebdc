/*
 * Makes a node translucent from `start` until `reset`.
 */
import { RegisterClass } from '../../../../core/base/RegisterClass';
import type { Node } from '../../../../engine/Node';
import { PlainBuffVisual } from './PlainBuffVisual';

/**
 * 60 percent of the full 255.
 */
const OPACITY = 153;

/** Hard to see. */
@RegisterClass('StealthVisual')
export class StealthVisual extends PlainBuffVisual {
  override start(unit: Node): void {
    super.start(unit);
    unit.opacity = OPACITY;
  }

  override reset(): void {
    // Must come before `super.reset`, which forgets the unit.
    if (this.unit) this.unit.opacity = 255;
    super.reset();
  }
}

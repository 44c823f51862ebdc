import { RegisterClass } from '../../core/base/RegisterClass';
import { Sprite } from '../../engine/components/Sprite';
import { field } from '../../engine/fields';
import { Vec2 } from '../../engine/math';
import { OwnMaterial } from './OwnMaterial';

/** Lets the texture of its node's picture run on and on: water, clouds, bands of light. */
@RegisterClass('TextureScrollComponent')
export class TextureScrollComponent extends OwnMaterial {
  protected readonly effect = 'scroll';
  /** Pixels per second. */
  @field speed = new Vec2();
  /** Seconds; it stands still while the component is disabled. */
  private time = 0;

  override update(dt: number): void {
    super.update(dt);
    const frame = this.renderer instanceof Sprite ? this.renderer.frame : undefined;
    if (!frame?.texture?.loaded || !this.material) return;
    this.time += dt;
    const { width, height } = frame.texture;
    const { x, y, width: frameWidth, height: frameHeight } = frame.rect;
    this.material.set('time', this.time);
    this.material.set('speed', { x: this.speed.x / width, y: this.speed.y / height });
    this.material.set('size', { x: width, y: height });
    this.material.set('rect', [x, y, frameWidth, frameHeight]);
  }

  protected values() {
    return {};
  }
}

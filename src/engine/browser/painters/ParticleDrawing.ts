import { Container, Sprite, Texture } from 'pixi.js';
import type { ParticleSystem } from '../../components/ParticleSystem';
import { type Drawing, dropSpare } from '../paint';

let glow: Texture | undefined;

/** Every particle is the same soft dot of light. */
export class ParticleDrawing implements Drawing {
  readonly view = new Container();

  constructor(private readonly system: ParticleSystem) {}

  update(): boolean {
    const { view, system } = this;
    const { particles } = system;
    while (view.children.length < particles.length) {
      view.addChild(new Sprite({ texture: glowTexture(), anchor: 0.5, blendMode: 'add' }));
    }
    dropSpare(view, particles.length);
    particles.forEach(({ x, y, scale, color }, i) => {
      const dot = view.children[i]!;
      dot.position.set(x, y);
      dot.scale.set(scale);
      dot.tint = color.toNumber();
      dot.alpha = color.a / 255;
    });
    return system.enabled;
  }

  destroy(): void {
    this.view.destroy({ children: true });
  }
}

function glowTexture(): Texture {
  if (glow) return glow;
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = 32;
  const context = canvas.getContext('2d')!;
  const light = context.createRadialGradient(16, 16, 0, 16, 16, 16);
  light.addColorStop(0, '#fff');
  light.addColorStop(1, '#fff0');
  context.fillStyle = light;
  context.fillRect(0, 0, 32, 32);
  glow = Texture.from(canvas);
  return glow;
}

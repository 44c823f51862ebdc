import type { Color } from '../Color';
import type { RenderComponent } from '../components/RenderComponent';
import type { PointLike } from '../math';
import { Asset } from './Asset';

export type MaterialValue = number | PointLike | Readonly<Color> | readonly number[];

/** An effect by name, with its values. One that the display does not know draws like "normal". */
export class Material extends Asset {
  constructor(
    readonly effect = 'normal',
    readonly values: Readonly<Record<string, MaterialValue>> = {},
  ) {
    super();
    this.name = effect;
  }
}

/** A material with values of its own, for one renderer. */
export class MaterialVariant extends Material {
  declare readonly values: Record<string, MaterialValue>;

  constructor(
    base: Material,
    readonly renderer: RenderComponent,
  ) {
    super(base.effect, { ...base.values });
  }

  set(name: string, value: MaterialValue): void {
    this.values[name] = value;
    this.renderer.lookChanged();
  }

  /** A renderer that still shows it goes back to its usual material. */
  override destroy(): void {
    super.destroy();
    this.renderer.dropMaterial(this);
  }
}

export function variant(material: Material, renderer: RenderComponent): MaterialVariant {
  return new MaterialVariant(material, renderer);
}

const builtIn = {
  sprite: new Material('normal'),
  'sprite-grey': new Material('grey'),
  skeleton: new Material('normal'),
  'skeleton-grey': new Material('grey'),
};

/** Those that need no loading. Labels use the sprites'. */
export function builtInMaterial(name: keyof typeof builtIn): Material {
  return builtIn[name];
}

import { ColorMatrixFilter, type Container, defaultFilterVert, Filter, GlProgram, UniformGroup } from 'pixi.js';
import type { Material } from '../assets/Material';
import { Color } from '../Color';
import type { RenderComponent } from '../components/RenderComponent';
import { Skeleton } from '../components/Skeleton';
import { engine } from '../Engine';
import type { PointLike } from '../math';

interface Effect {
  filter: Filter;
  show(values: Material['values']): void;
}

/**
 * Materials that change a finished picture. Each of them costs a pass of its own, so what many nodes use at once stays
 * out of here: `lookOf` greys and dims pictures and texts, and "scroll" only moves the texture.
 */
const effects: Record<string, () => Effect> = {
  grey() {
    const filter = new ColorMatrixFilter({ resolution: 'inherit' });
    filter.desaturate();
    return { filter, show() {} };
  },

  /** `coef`: at -1 nothing but black is left, at 1 nothing but white. */
  brighten() {
    const filter = new ColorMatrixFilter({ resolution: 'inherit' });
    return {
      filter,
      show({ coef = 0 }) {
        filter.matrix = mixed(1, [coef, coef, coef] as number[]);
      },
    };
  },

  /** The light of a hit: `tint`, and its `strength`, which covers the picture from 1 on. */
  flash() {
    const filter = new ColorMatrixFilter({ resolution: 'inherit' });
    return {
      filter,
      show({ tint, strength = 0 }) {
        const share = Math.min(1, Math.max(0, strength as number));
        filter.matrix = mixed(
          1 - share,
          channels(tint).map(channel => channel * share),
        );
      },
    };
  },

  /** Colours to multiply with: `from` at the top, `to` at the bottom. */
  gradient() {
    const { filter, uniforms } = pictureFilter('gradient', { uFrom: 'vec4<f32>', uTo: 'vec4<f32>' });
    filter.clipToViewport = false;
    return {
      filter,
      show({ from, to }) {
        uniforms.uFrom = channels(from);
        uniforms.uTo = channels(to);
      },
    };
  },

  /** `color`, `offset` to the right and up, and `blur`, both in design units. */
  shadow() {
    const { filter, uniforms } = pictureFilter('shadow', { uColor: 'vec4<f32>', uPlace: 'vec4<f32>' });
    return {
      filter,
      show({ color, offset, blur = 0 }) {
        const { scale } = engine.screen;
        const { x, y } = (offset ?? { x: 0, y: 0 }) as PointLike;
        const place = [x * scale, -y * scale, (blur as number) * scale, 0];
        uniforms.uColor = channels(color);
        uniforms.uPlace = place;
        filter.padding = Math.ceil(Math.max(...place.map(Math.abs)) + place[2]!);
      },
    };
  },
};

const shaders = {
  gradient: `
in vec2 vTextureCoord;
out vec4 finalColor;
uniform sampler2D uTexture;
uniform highp vec4 uInputSize;
uniform highp vec4 uOutputFrame;
uniform vec4 uFrom;
uniform vec4 uTo;

void main() {
  float below = vTextureCoord.y * uInputSize.y / uOutputFrame.w;
  finalColor = texture(uTexture, vTextureCoord) * vec4(mix(uFrom.rgb, uTo.rgb, below), 1.0);
}`,
  shadow: `
in vec2 vTextureCoord;
out vec4 finalColor;
uniform sampler2D uTexture;
uniform highp vec4 uInputSize;
uniform vec4 uInputClamp;
uniform vec4 uColor;
uniform vec4 uPlace;

void main() {
  vec4 picture = texture(uTexture, vTextureCoord);
  float shade = 0.0;
  for (int x = -2; x <= 2; x++) {
    for (int y = -2; y <= 2; y++) {
      vec2 away = uPlace.xy + vec2(x, y) * uPlace.z * 0.5;
      shade += texture(uTexture, clamp(vTextureCoord - away * uInputSize.zw, uInputClamp.xy, uInputClamp.zw)).a;
    }
  }
  float alpha = uColor.a * shade / 25.0 * (1.0 - picture.a);
  finalColor = picture + vec4(uColor.rgb * alpha, alpha);
}`,
};

function pictureFilter<Name extends string>(shader: keyof typeof shaders, types: Record<Name, 'vec4<f32>'>) {
  const names = Object.keys(types) as Name[];
  const group = new UniformGroup(
    Object.fromEntries(names.map(name => [name, { value: new Float32Array(4), type: types[name] }])),
  );
  const glProgram = GlProgram.from({ vertex: defaultFilterVert, fragment: shaders[shader], name: shader });
  const filter = new Filter({ glProgram, resources: { values: group }, resolution: 'inherit' });
  return { filter, uniforms: group.uniforms as unknown as Record<Name, readonly number[]> };
}

const channels = (color: unknown): number[] => {
  const { r, g, b, a } = (color as Color | undefined) ?? Color.WHITE;
  return [r / 255, g / 255, b / 255, a / 255];
};

/** A colour matrix: the picture's own colours times `own`, and some light. */
function mixed(own: number, [r = 0, g = 0, b = 0]: readonly number[]): ColorMatrixFilter['matrix'] {
  return [own, 0, 0, 0, r, 0, own, 0, 0, g, 0, 0, own, 0, b, 0, 0, 0, 1, 0];
}

const shown = new WeakMap<Container, Effect & { name: string }>();

/** Draws what the component shows with its material's effect, as long as it has one. */
export function showEffect(component: RenderComponent, view: Container): void {
  const { effect: name, values } = component.getMaterial();
  const make = name === 'grey' && !(component instanceof Skeleton) ? undefined : effects[name];
  if (!make && !view.filters) return;
  let effect = shown.get(view);
  if (effect?.name !== (make && name)) {
    effect = make && { name, ...make() };
    if (effect) shown.set(view, effect);
    else shown.delete(view);
    view.filters = effect ? [effect.filter] : null;
  }
  effect?.show(values);
}

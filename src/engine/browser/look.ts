import type { RenderComponent } from '../components/RenderComponent';

export interface Look {
  grey: boolean;
  /** 0xrrggbb */
  tint: number;
}

/** What a component's material and its node's colour come to. */
export function lookOf(component: RenderComponent): Look {
  const tint = component.node.color.toNumber();
  const { effect } = component.getMaterial();
  if (effect === 'grey') return { grey: true, tint };
  if (effect === 'dimmed') return { grey: false, tint: multiply(tint, 0x808080) };
  return { grey: false, tint };
}

export function greyOf(rgb: number): number {
  const light = Math.round(0.299 * (rgb >> 16) + 0.587 * ((rgb >> 8) & 255) + 0.114 * (rgb & 255));
  return light * 0x10101;
}

function multiply(a: number, b: number): number {
  const channel = (shift: number) => Math.round((((a >> shift) & 255) * ((b >> shift) & 255)) / 255) << shift;
  return channel(16) | channel(8) | channel(0);
}

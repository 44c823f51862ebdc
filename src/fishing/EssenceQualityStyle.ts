import { QualityFrame } from '../data/Quality';

// biome-ignore format: from the first quality to the seventh
const colors = ['#ffffff', '#a2c636', '#84cbe9', '#f788f0', '#f47a5e', '#ff6f77', '#fff498'];

/** Name and frame of a spirit, by its quality. The eighth has none. */
export const EssenceQualityStyle: Readonly<Record<number, { color: string; frame: string }>> = Object.fromEntries(
  colors.map((color, i) => [i + 1, { color, frame: QualityFrame[i + 1]! }]),
);

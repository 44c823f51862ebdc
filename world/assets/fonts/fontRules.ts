import { type AssetName, says } from '../assetName';
import { gold, toneOf, tones } from '../pictures/palette';
import type { Lettering } from './bitmapFont';

/** What the numbers count; the first rule that knows one of the font's words decides. */
// biome-ignore format: a table
const rules: readonly [words: string, look: Lettering][] = [
  ['red+dot reddot hongdian badge', { fill: ['#fff', '#fff'], drawn: 24 }],
  ['crit critical baoji', { fill: ['#fffbd0', '#ffd84a', '#ff8a1c'], edge: '#b3170c', drawn: 56, size: 42 }],
  ['heal cure treat zhiliao huifu recover', { fill: ['#f2ffd0', '#8fe04a', '#3b9c2a'], edge: '#1c4a16' }],
  ['miss dodge shanbi parry gedang block immune mianyi', { fill: ['#fff', '#bfe6ff', '#6fa9d8'], edge: '#23406a' }],
  ['damage hurt hit shanghai hp blood', { fill: ['#ffe9b8', '#ff7a35', '#d8281a'], edge: '#5e100b' }],
  ['score gold jinbi coin power zhanli fight combo number', { fill: ['#fffbe0', gold.bright, '#d9832a'], edge: '#7a2413' }],
];

/** How the bitmap font at an address looks; a colour in its name serves for those that no rule knows. */
export function letteringOf({ own }: AssetName): Lettering {
  const rule = rules.find(([words]) => says(own, words));
  if (rule) return rule[1];
  const { light, mid, edge } = tones[toneOf(own) ?? 'white'];
  return { fill: ['#fff', light, mid], edge };
}

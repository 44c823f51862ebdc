import type { AssetName } from '../assetName';
import { Chance, placeOf } from '../chance';

/** How a character looks. Portrait and skeleton of one hero number share it, so the same person stands in both. */
export interface Look {
  skin: string;
  hair: string;
  eyes: string;
  /** Main cloth, its lining, its trim. */
  cloth: string;
  lining: string;
  trim: string;
  bangs: number;
  mane: 'short' | 'long' | 'ponytail' | 'buns' | 'braid';
  headgear: 'none' | 'crown' | 'band' | 'hat' | 'horns' | 'ears' | 'flower' | 'helmet';
  armoured: boolean;
  weapon: 'sword' | 'greatsword' | 'spear' | 'staff' | 'axe' | 'fan' | 'bow';
  cape: boolean;
}

const clothes = [
  ['#b8322a', '#5d1517', '#f6d27a'],
  ['#2f6fb5', '#173a6b', '#f3e1bb'],
  ['#3f8f5a', '#1b4a33', '#f6d27a'],
  ['#7a4bb0', '#3a2163', '#ffd9f0'],
  ['#f1ead9', '#a8917a', '#cf9a42'],
  ['#2c2a3a', '#15131f', '#e2574a'],
  ['#e08a2e', '#7d3d12', '#fff3c4'],
  ['#2d9a98', '#12504f', '#f6e3a0'],
  ['#d9638a', '#7b2747', '#fff0d8'],
] as const;
const hairs = [
  '#2a1d24',
  '#4a2b1d',
  '#8a4a23',
  '#c9762d',
  '#e6bd66',
  '#d8dbe6',
  '#7b86a8',
  '#a8343a',
  '#4f7fb8',
  '#7c4fa3',
  '#f0a7b8',
];

const weapons = ['sword', 'staff', 'spear', 'fan', 'greatsword', 'bow', 'axe'] as const;

/** Headgear and hair that go together. */
const heads = [
  ['crown', 'long'],
  ['hat', 'ponytail'],
  ['band', 'buns'],
  ['none', 'ponytail'],
  ['helmet', 'long'],
  ['flower', 'braid'],
  ['ears', 'short'],
  ['none', 'buns'],
  ['horns', 'short'],
  ['flower', 'long'],
  ['band', 'short'],
  ['crown', 'short'],
  ['ears', 'braid'],
] as const;

export function lookOf(seed: string): Look {
  const chance = new Chance(`look ${seed}`);
  const place = placeOf(seed);
  const [cloth, lining, trim] = clothes[place % clothes.length]!;
  const [headgear, mane] = heads[place % heads.length]!;
  const weapon = weapons[place % weapons.length]!;
  const caster = weapon === 'staff' || weapon === 'fan';
  return {
    skin: chance.pick(['#ffe3cb', '#ffdcc0', '#f7cda8', '#e0a87e', '#fbe6d8']),
    hair: hairs[(place * 3) % hairs.length]!,
    eyes: chance.pick(['#5a3a22', '#2f6fb5', '#3f8f5a', '#a8343a', '#7a4bb0', '#c07a1c']),
    cloth,
    lining,
    trim,
    bangs: Math.floor(chance.between(0, 4)),
    mane,
    headgear,
    armoured: !caster && chance.next() < 0.7,
    weapon,
    cape: chance.next() < 0.5,
  };
}

/** `model/1001/1001`, `shuzhi/head_1001` and `hero_1001_2` all mean hero 1001; nameless ones go by their own path. */
export function characterSeed({ path, all }: AssetName): string {
  return all.findLast(word => /^\d{3,}$/.test(word)) ?? path;
}

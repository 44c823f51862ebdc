import { iconShape } from './iconSet';
import { sign } from './icons';
import { gold, type ToneName, tones } from './palette';
import { group, inner, type Picture, rect, vertical } from './svg';

// biome-ignore format: a table
const signs: Readonly<Record<string, readonly [icon: string, tone: ToneName]>> = {
  strike: ['spiky-explosion', 'orange'], cure: ['health-increase', 'green'],
  poison: ['poison-gas', 'purple'], fire: ['flame', 'red'], bleed: ['bleeding-wound', 'red'],
  normal: ['play-button', 'white'], fast: ['fast-forward-button', 'gold'],
  ours: ['flying-flag', 'blue'], theirs: ['flying-flag', 'red'], boss: ['daemon-skull', 'red'],
  won: ['laurels', 'gold'], lost: ['broken-shield', 'blue'], drawn: ['scales', 'white'], open: ['crossed-swords', 'white'],
};

/** Small signs of the battle's screen: `fight_sign_cure`. */
export function fightSign(words: readonly string[]): Picture {
  const [icon, tone] = words.map(word => signs[word]).find(Boolean) ?? signs['strike']!;
  return sign(icon, tone);
}

// biome-ignore format: a table
const buffs: Readonly<Record<string, readonly [icon: string, tone: ToneName]>> = {
  sword: ['broadsword', 'green'], armor: ['armor-upgrade', 'green'], shield: ['checked-shield', 'green'],
  counter: ['return-arrow', 'green'], heal: ['health-increase', 'green'], beast: ['enrage', 'green'],
  blood: ['droplets', 'red'], target: ['targeting', 'red'], fire: ['flame', 'red'], ice: ['frozen-block', 'red'],
  silence: ['silenced', 'red'], poison: ['poison-bottle', 'red'], stun: ['knocked-out-stars', 'red'],
  sword2: ['drop-weapon', 'red'],
};

/** Shown very small over a unit: green is good for it, red is bad. */
export function buffSign(words: readonly string[]): Picture {
  const [icon, tone] = buffs[words.join('')] ?? buffs[words[0]!] ?? ['uncertainty', 'blue'];
  const { light, mid, edge } = tones[tone];
  const size = 48;
  return {
    width: size,
    height: size,
    body: [
      `<defs>${vertical('ground', light, mid, mid)}</defs>`,
      inner(size, size, 1, 11, `fill="url(#ground)" stroke="${edge}" stroke-width="4"`),
      group('translate(6 6) scale(0.0703)', iconShape(icon, '#fff')),
    ].join(''),
  };
}

/** Darkness that comes from above and thins out towards the middle of the screen. */
export function dusk(): Picture {
  const [width, height] = [16, 256];
  return {
    width,
    height,
    body: `<defs>${vertical('dusk', '#000/0.8', '#000/0.5@0.6', '#000/0.2')}</defs>${rect(0, 0, width, height, 0, 'fill="url(#dusk)"')}`,
  };
}

/** A band of cloth between gold lines, across the whole screen: red, or dark where much is to be read on it. */
export function fightBand(isDark: boolean): Picture {
  const cloth = isDark
    ? ['#17110f', '#3a2a24@0.45', '#2a1d19@0.8', '#140d0c']
    : ['#3a0c0b', '#9c2a1c@0.45', '#5a1411@0.8', '#2c0908'];
  const [width, height] = [64, 96];
  const line = (y: number, thick: number, colour: string) => rect(0, y, width, thick, 0, `fill="${colour}"`);
  return {
    width,
    height,
    borders: [8, 20, 8, 20],
    body: [
      `<defs>${vertical('cloth', ...cloth)}</defs>`,
      rect(0, 0, width, height, 0, 'fill="url(#cloth)"'),
      ...[0, height - 10].map(y => line(y, 10, '#1a0807') + line(y + 2, 6, gold.mid) + line(y + 3, 2, gold.light)),
      ...[14, height - 15].map(y => line(y, 1.5, gold.deep)),
    ].join(''),
  };
}

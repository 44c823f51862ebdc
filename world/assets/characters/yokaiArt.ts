// biome-ignore-all format: a drawing reads best in one line
import type { ToneName } from '../pictures/palette';
import { tones } from '../pictures/palette';
import { radial } from '../pictures/svg';
import { fade, line, type Part, stroke } from './brush';

type Form = 'fish' | 'sprout' | 'mask' | 'ghost';

/** A spirit of the river: what it is made of, its colour, and what tells it from its kin. */
export interface YokaiLook {
  form: Form;
  tone: ToneName;
  /** Above or before its body. */
  sign: string;
}

const petal = (turn: number, length: number, fill: string) => `<path d="M0 0Q${length * 0.4} ${-length * 0.5} 0 ${-length}Q${-length * 0.4} ${-length * 0.5} 0 0Z" transform="rotate(${turn})" fill="${fill}" ${stroke}/>`;
const flower = (petals: number, length: number, fill: string) => Array.from({ length: petals }, (_, i) => petal((i * 360) / petals, length, fill)).join('');
const lamp = (x: number, y: number) => `<g transform="translate(${x} ${y})"><path d="M0 -26V-44" stroke="${line}" stroke-width="5"/><circle r="22" fill="#ffd27a" ${stroke}/><path d="M-13 -18H13M-13 18H13" stroke="#8c2f1a" stroke-width="7" stroke-linecap="round"/></g>`;
const hat = `<path d="M-62 8Q0 -56 62 8Q0 -12 -62 8Z" fill="#c9a562" ${stroke}/><path d="M-30 -12Q0 -30 30 -12" fill="none" stroke="#7d6a2e" stroke-width="4"/>`;

const looks: Readonly<Record<string, YokaiLook>> = {
  carp: { form: 'fish', tone: 'orange', sign: `<path d="M-22 30Q0 10 24 26Q10 44 -22 30Z" fill="#fff" fill-opacity=".75"/>${lamp(78, 74)}` },
  shrimp: { form: 'fish', tone: 'pink', sign: `<path d="M56 10Q96 -44 70 -86M50 6Q70 -40 40 -78" fill="none" stroke="#a43760" stroke-width="5" stroke-linecap="round"/>` },
  shell: { form: 'fish', tone: 'cyan', sign: `<circle cx="4" cy="-26" r="25" fill="#fff7ef" ${stroke}/><circle cx="-4" cy="-34" r="8" fill="#fff"/>` },
  dragon: { form: 'fish', tone: 'green', sign: `<path d="M-14 12Q-44 -38 -26 -66Q-14 -30 10 -8ZM34 6Q34 -44 60 -58Q54 -24 58 4Z" fill="#f6d27a" ${stroke}/>` },
  reed: { form: 'sprout', tone: 'green', sign: `<path d="M0 12V-70M-18 12Q-22 -30 -40 -46M18 12Q24 -24 42 -34" fill="none" stroke="#35721f" stroke-width="7" stroke-linecap="round"/><path d="M-8 -40Q0 -112 8 -40Z" fill="#a5703f" ${stroke}/>` },
  willow: { form: 'sprout', tone: 'brown', sign: ['-60 30', '-34 46', '34 46', '60 30'].map(to => `<path d="M0 0Q${Number(to.split(' ')[0]) * 0.6} -56 ${to}" fill="none" stroke="#63ab35" stroke-width="9" stroke-linecap="round"/>`).join('') },
  lily: { form: 'sprout', tone: 'red', sign: `<g transform="translate(0 -12)">${[-80, -48, -16, 16, 48, 80].map(turn => petal(turn, 62, '#ff7a63')).join('')}</g>` },
  lotus: { form: 'sprout', tone: 'purple', sign: `<g transform="translate(0 4)">${[-62, 62, -32, 32, 0].map(turn => petal(turn, 72, '#4c3a72')).join('')}</g>` },
  stone: { form: 'mask', tone: 'grey', sign: '<path d="M-40 28Q-30 4 -12 16Q4 -4 22 14Q36 2 44 26Z" fill="#63ab35"/>' },
  bronze: { form: 'mask', tone: 'cyan', sign: `<path d="M-34 22Q-66 -14 -56 -50Q-38 -14 -14 6ZM34 22Q66 -14 56 -50Q38 -14 14 6Z" fill="#cf9a42" ${stroke}/>` },
  judge: { form: 'mask', tone: 'brown', sign: `<path d="M-50 22V-14H-18V-40H18V-14H50V22Q0 6 -50 22Z" fill="#2a1c17" ${stroke}/><path d="M-62 -2H-50M50 -2H62" stroke="${line}" stroke-width="9" stroke-linecap="round"/>` },
  warrior: { form: 'mask', tone: 'red', sign: `${[-50, -25, 0, 25, 50].map(turn => petal(turn, 78, '#f0bf45')).join('')}` },
  lantern: { form: 'ghost', tone: 'blue', sign: lamp(72, 92) },
  scholar: { form: 'ghost', tone: 'white', sign: `<path d="M-34 20V-8Q0 -26 34 -8V20Q0 6 -34 20Z" fill="#255491" ${stroke}/><path d="M-34 0L-74 8M34 0L74 8" stroke="#255491" stroke-width="10" stroke-linecap="round"/>` },
  paper: { form: 'ghost', tone: 'red', sign: `<g transform="translate(-30 0) scale(.5)">${flower(5, 44, '#ffd98a')}</g><path d="M10 4Q24 -22 42 -4" fill="none" stroke="${line}" stroke-width="6"/>` },
  ferryman: { form: 'ghost', tone: 'dark', sign: hat },
};

export const yokaiOf = (words: readonly string[]): YokaiLook => looks[words.find(word => Object.hasOwn(looks, word)) ?? 'lantern']!;

export const yokaiPaints = ({ tone }: YokaiLook): string => {
  const { light, mid, deep } = tones[tone];
  return fade('skin', light, mid) + fade('deep', mid, deep) + radial('halo', `${light}/0.75`, `${mid}/0.3@0.5`, `${mid}/0`);
};

export const halo: Part = { box: [-130, -130, 260, 260], art: '<circle r="128" fill="url(#halo)"/>' };

const bodies: Record<Form, string> = {
  fish: 'M-72 8C-64 -54 44 -70 78 -4C58 56 -52 60 -72 8Z',
  sprout: 'M-60 22C-64 -38 -32 -60 0 -60C32 -60 64 -38 60 22C54 66 -54 66 -60 22Z',
  mask: 'M-56 -54Q0 -76 56 -54Q68 14 0 78Q-68 14 -56 -54Z',
  ghost: 'M-54 -6C-56 -70 56 -70 54 -6C58 42 60 62 46 76Q32 56 18 74Q5 58 -9 76Q-24 56 -38 74Q-56 52 -54 -6Z',
};

export const yokaiBody = ({ form }: YokaiLook): Part => ({
  box: [-84, -84, 172, 170],
  art: [
    `<path d="${bodies[form]}" fill="url(#skin)" ${stroke}/>`,
    '<path d="M-40 -30Q-18 -54 20 -52Q-14 -42 -30 -20Z" fill="#fff" fill-opacity=".4"/>',
    form === 'mask' ? `<path d="M-44 14Q-30 6 -22 22M44 14Q30 6 22 22M0 -58V-30" fill="none" stroke="url(#deep)" stroke-width="9" stroke-linecap="round"/>` : '',
    `<path d="M-10 26Q4 38 18 26" fill="none" stroke="${line}" stroke-width="5" stroke-linecap="round"/>`,
    '<ellipse cx="-30" cy="20" rx="11" ry="6" fill="#ff7a8a" fill-opacity=".5"/><ellipse cx="38" cy="20" rx="11" ry="6" fill="#ff7a8a" fill-opacity=".5"/>',
  ].join(''),
});

/** What sways after it. */
export const yokaiTail = ({ form }: YokaiLook): Part => ({
  box: [-90, -60, 180, 120],
  art: {
    fish: `<path d="M6 0C-26 -42 -62 -50 -78 -36C-58 -16 -58 16 -78 36C-62 52 -26 42 6 0Z" fill="url(#deep)" ${stroke}/>`,
    sprout: `<path d="M-50 0Q-84 -6 -84 -40Q-56 -36 -40 -10ZM50 0Q84 -6 84 -40Q56 -36 40 -10Z" fill="#63ab35" ${stroke}/>`,
    mask: `<path d="M-46 -10Q-84 -6 -80 34Q-58 10 -30 16ZM46 -10Q84 -6 80 34Q58 10 30 16Z" fill="url(#deep)" ${stroke}/>`,
    ghost: `<path d="M-48 0Q-80 2 -82 28Q-62 32 -40 18ZM48 0Q80 2 82 28Q62 32 40 18Z" fill="url(#skin)" ${stroke}/>`,
  }[form],
});

export const yokaiSign = ({ sign }: YokaiLook): Part => ({ box: [-110, -120, 220, 240], art: sign });

const eye = (x: number) => `<ellipse cx="${x}" rx="10" ry="14" fill="${line}"/><circle cx="${x - 3}" cy="-5" r="4.5" fill="#fff"/>`;
export const yokaiEyes: Part = { box: [-34, -18, 72, 36], art: eye(-18) + eye(22) };

import { line, stroke } from './brush';

const ear = (x: number) =>
  `<circle cx="${x}" cy="-192" r="46" fill="url(#hide)" ${stroke}/><circle cx="${x}" cy="-190" r="27" fill="#f2a3a8"/>`;
const crown = `<path d="M-46 -190L-58 -250L-22 -222L6 -262L34 -222L70 -250L58 -190Q6 -174 -46 -190Z" fill="#f0bf45" ${stroke}/><circle cx="6" cy="-206" r="9" fill="#d8402f"/>`;
const belly = (fill: string) =>
  `<path d="M-52 -34C-60 -96 -14 -118 26 -118C76 -118 108 -86 104 -34C100 22 62 42 26 42C-16 42 -48 20 -52 -34Z" fill="${fill}"/>`;

const rat = {
  above: ear(-76) + ear(84),
  face: [
    '<path d="M-30 -14C-30 -46 0 -58 34 -58C76 -58 98 -42 96 -12C88 26 56 40 24 40C-10 38 -30 14 -30 -14Z" fill="url(#belly)"/>',
    `<path d="M24 -26H60L56 4H28Z" fill="#fffdf0" ${stroke}/><path d="M42 -24V2M-4 -30Q20 -14 42 -28Q64 -14 86 -32" fill="none" stroke="${line}" stroke-width="5" stroke-linecap="round"/>`,
    `<ellipse cx="42" cy="-48" rx="17" ry="12" fill="#f0788c" ${stroke}/>`,
    `<path d="M-14 -38L-62 -50M-14 -26L-60 -22M92 -40L128 -50M92 -28L126 -22" stroke="${line}" stroke-width="4" stroke-linecap="round"/>`,
  ].join(''),
  tail: `<path d="M14 -4Q-60 10 -92 -36Q-112 -78 -78 -112Q-70 -104 -72 -96Q-92 -68 -74 -42Q-46 -14 14 -28Z" fill="#f2a3a8" ${stroke}/>`,
};

const penguin = {
  above: `<path d="M-12 -192Q-18 -232 12 -240Q6 -222 18 -214Q30 -226 42 -222Q30 -206 30 -190Z" fill="url(#hide)" ${stroke}/>`,
  face: [
    belly('url(#belly)'),
    `<path d="M8 -56Q44 -82 82 -58Q66 -24 46 -16Q24 -24 8 -56Z" fill="#f5a13a" ${stroke}/><path d="M12 -52Q46 -40 78 -54" fill="none" stroke="${line}" stroke-width="5"/>`,
    '<ellipse cx="-24" cy="-44" rx="15" ry="9" fill="#ff8a9a" fill-opacity=".55"/>',
  ].join(''),
  tail: `<path d="M10 -20Q-50 -34 -78 -8Q-50 8 12 16Z" fill="url(#hide)" ${stroke}/>`,
};

/** What stands above and on the round body of a beast, and behind it. */
export const animals = {
  rat,
  ratKing: { ...rat, above: rat.above + crown },
  penguin,
  penguinKing: { ...penguin, above: crown },
};

export type AnimalName = keyof typeof animals;

/** A king and a queen wear a crown. */
export const animalLook = (words: readonly string[], kind: 'rat' | 'penguin') => ({
  form: 'beast' as const,
  animal: words.some(word => word === 'king' || word === 'queen') ? (`${kind}King` as const) : kind,
  ...(kind === 'penguin'
    ? { hide: words.includes('queen') ? '#7a4a96' : '#34486e', belly: '#fdfaf0', horn: '#f5a13a' }
    : { belly: '#f3e3cf', horn: '#f2c9b8' }),
});

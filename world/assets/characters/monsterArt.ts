import { Chance, placeOf } from '../chance';
import { type AnimalName, animals } from './animals';
import { fade, line, type Part, shade, stroke } from './brush';

/** A monster's colours and growths, by its number. */
export interface MonsterLook {
  form: 'beast' | 'giant';
  hide: string;
  belly: string;
  horn: string;
  glow: string;
  horns: number;
  back: number;
  /** Beasts that are no monsters at all. */
  animal?: AnimalName;
}

const hides = [
  ['#c2452f', '#ffcf9a', '#f3e1bb'],
  ['#3f8f6a', '#e4f2a8', '#f6e7c2'],
  ['#5b6fb5', '#cfe4ff', '#ffe2a8'],
  ['#7a4a96', '#f0c4ea', '#f6d27a'],
  ['#8a6a4a', '#ecd3a4', '#d8dbe6'],
  ['#3a4256', '#9fb4c8', '#e2574a'],
  ['#d98a2e', '#fff0c0', '#5a3318'],
  ['#4fa3b0', '#e0fbf2', '#ffd9a0'],
] as const;

export function monsterLookOf(seed: string): MonsterLook {
  const chance = new Chance(`monster ${seed}`);
  const place = placeOf(seed);
  const [hide, belly, horn] = hides[(place * 3) % hides.length]!;
  return {
    form: place % 3 ? 'beast' : 'giant',
    hide,
    belly,
    horn,
    glow: chance.pick(['#ffe14d', '#ff6a4a', '#7dfcc6', '#ffffff']),
    horns: Math.floor(chance.between(0, 3)),
    back: Math.floor(chance.between(0, 3)),
  };
}

export function monsterPaints({ hide, belly, horn, glow }: MonsterLook): string {
  return [
    fade('hide', shade(hide, 0.28), shade(hide, -0.3)),
    fade('dim', shade(hide, -0.1), shade(hide, -0.48)),
    fade('belly', shade(belly, 0.2), shade(belly, -0.2)),
    fade('horn', shade(horn, 0.3), shade(horn, -0.35)),
    fade('iris', shade(glow, 0.2), shade(glow, -0.25)),
  ].join('');
}

const beastHorns = [
  `<path d="M-66 -150Q-110 -176 -104 -232Q-78 -196 -34 -186Z" fill="url(#horn)" ${stroke}/><path d="M44 -190Q92 -196 112 -240Q122 -180 78 -148Z" fill="url(#horn)" ${stroke}/>`,
  `<path d="M-14 -196Q-8 -238 22 -256Q18 -222 34 -194Z" fill="url(#horn)" ${stroke}/>`,
  `<path d="M-84 -128Q-124 -186 -96 -222Q-58 -208 -32 -180Z" fill="url(#hide)" ${stroke}/><path d="M-80 -152Q-96 -184 -86 -202Q-68 -192 -54 -176Z" fill="url(#belly)"/><path d="M46 -184Q78 -220 112 -222Q126 -180 92 -132Z" fill="url(#hide)" ${stroke}/><path d="M66 -182Q86 -202 102 -202Q108 -178 90 -150Z" fill="url(#belly)"/>`,
];

const beastFace = [
  '<path d="M-34 -20C-34 -50 -4 -62 34 -62C80 -62 104 -46 100 -14C92 26 56 40 22 40C-14 38 -34 12 -34 -20Z" fill="url(#belly)" fill-opacity=".9"/>',
  `<path d="M-18 -42Q34 -20 98 -46Q94 2 40 4Q-8 2 -18 -42Z" fill="#5a1218" ${stroke}/><path d="M10 -4Q40 -24 72 -6Q56 4 40 4Q24 4 10 -4Z" fill="#f0686a"/>`,
  '<path d="M-8 -38L4 -14L16 -33ZM26 -31L36 -10L48 -32ZM62 -34L74 -14L84 -41Z" fill="#fffdf0" stroke="#2b1712" stroke-width="3" stroke-linejoin="round"/>',
].join('');

/** Round and toothy: the body is its head. */
export function beastBody({ horns, animal }: MonsterLook): Part {
  const { above = beastHorns[horns], face = beastFace } = animal ? animals[animal] : {};
  return {
    box: [-130, -262, 264, 312],
    art: [
      above,
      `<path d="M-112 -64C-118 -150 -62 -200 6 -200C76 -200 122 -148 118 -64C114 16 66 46 4 46C-60 46 -106 14 -112 -64Z" fill="url(#hide)" ${stroke}/>`,
      face,
      '<path d="M-88 -118Q-66 -172 -8 -180Q-58 -158 -74 -106Z" fill="#fff" fill-opacity=".3"/>',
      '<circle cx="-78" cy="-30" r="9" fill="url(#dim)" fill-opacity=".6"/><circle cx="-62" cy="-4" r="6" fill="url(#dim)" fill-opacity=".6"/><circle cx="-88" cy="-58" r="5" fill="url(#dim)" fill-opacity=".6"/>',
    ].join(''),
  };
}

const glare = (x: number, y: number, size: number) =>
  [
    `<ellipse cx="${x}" cy="${y}" rx="${size}" ry="${size * 1.1}" fill="#fffdf0" ${stroke}/>`,
    `<circle cx="${x + size * 0.2}" cy="${y + size * 0.15}" r="${size * 0.62}" fill="url(#iris)"/><ellipse cx="${x + size * 0.25}" cy="${y + size * 0.15}" rx="${size * 0.2}" ry="${size * 0.48}" fill="${line}"/>`,
    `<circle cx="${x - size * 0.15}" cy="${y - size * 0.3}" r="${size * 0.2}" fill="#fff"/>`,
  ].join('');

export function beastEyes(): Part {
  return {
    box: [-38, -50, 138, 86],
    art: `${glare(0, 0, 27)}${glare(66, -1, 22)}<path d="M-32 -36L22 -18M88 -36L48 -18" stroke="${line}" stroke-width="11" stroke-linecap="round"/>`,
  };
}

const tails = [
  `<path d="M10 -14Q-70 -20 -92 -84Q-98 -110 -74 -112Q-64 -58 12 18Z" fill="url(#hide)" ${stroke}/><path d="M-98 -76Q-128 -118 -78 -146Q-50 -116 -68 -88Z" fill="url(#horn)" ${stroke}/>`,
  `<path d="M16 -20Q-40 -70 -100 -44Q-132 -16 -104 -6Q-84 -24 -74 -10Q-86 10 -64 16Q-30 12 14 22Z" fill="url(#belly)" ${stroke}/>`,
  `<path d="M14 -60L-60 -150L-64 -92L-112 -96L-84 -48L-122 -18L-66 -10L10 20Z" fill="url(#dim)" ${stroke}/>`,
];

export const beastTail = ({ back, animal }: MonsterLook): Part => ({
  box: [-136, -156, 160, 186],
  art: animal ? animals[animal].tail : tails[back]!,
});

export const beastArm = (): Part => ({
  box: [-30, -24, 60, 100],
  art: `<path d="M-18 -6Q0 -22 18 -6Q26 30 20 50Q0 66 -20 50Q-26 26 -18 -6Z" fill="url(#hide)" ${stroke}/><path d="M-18 46L-12 70L-4 54L4 70L10 54L20 66L18 44Z" fill="url(#horn)" ${stroke}/>`,
});

export const beastLeg = (): Part => ({
  box: [-38, -22, 84, 92],
  art: `<path d="M-26 -14Q0 -24 24 -14L26 34Q46 44 40 58Q6 68 -32 58Q-36 20 -26 -14Z" fill="url(#dim)" ${stroke}/><path d="M4 58l6 -12l6 12M22 58l5 -11l7 10" fill="#fffdf0" stroke="${line}" stroke-width="3"/>`,
});

/** A hulking back, the head sunk between the shoulders. */
export function giantBody({ back }: MonsterLook): Part {
  const ridge = [
    `<path d="M-96 -128L-126 -196L-66 -176L-52 -232L-12 -184L18 -206L20 -160Z" fill="url(#horn)" ${stroke}/>`,
    `<path d="M-110 -110Q-150 -150 -118 -178Q-112 -210 -72 -198Q-44 -226 -10 -196L10 -160Z" fill="url(#dim)" ${stroke}/>`,
    `<path d="M-90 -140Q-104 -196 -80 -214Q-76 -182 -56 -176Q-62 -216 -34 -234Q-30 -200 0 -170Z" fill="url(#iris)" ${stroke}/>`,
  ];
  return {
    box: [-156, -240, 290, 306],
    art: [
      ridge[back],
      `<path d="M-122 -104C-118 -176 -40 -196 24 -184C94 -176 128 -132 120 -84C116 -34 84 -2 74 30Q10 62 -64 34C-84 -8 -122 -40 -122 -104Z" fill="url(#hide)" ${stroke}/>`,
      `<path d="M-34 -96Q20 -116 82 -94Q86 -30 56 24Q10 42 -34 24Q-58 -34 -34 -96Z" fill="url(#belly)" ${stroke}/>`,
      `<path d="M-40 -60Q20 -44 80 -60M-42 -24Q16 -8 72 -24" fill="none" stroke="${line}" stroke-opacity=".35" stroke-width="5"/>`,
      `<path d="M-74 12Q6 46 82 10L78 44Q4 74 -68 42Z" fill="url(#dim)" ${stroke}/><circle cx="12" cy="44" r="13" fill="url(#horn)" ${stroke}/>`,
      '<path d="M-100 -112Q-88 -158 -34 -168Q-74 -142 -84 -100Z" fill="#fff" fill-opacity=".28"/>',
    ].join(''),
  };
}

const giantHorns = [
  `<path d="M-40 -84Q-88 -96 -90 -142Q-60 -118 -24 -112Z" fill="url(#horn)" ${stroke}/><path d="M52 -108Q96 -116 104 -154Q118 -106 70 -78Z" fill="url(#horn)" ${stroke}/>`,
  `<path d="M4 -112L16 -160L34 -112Z" fill="url(#horn)" ${stroke}/>`,
  `<path d="M-36 -104L-28 -136L-8 -116L10 -150L28 -118L50 -136L54 -100Z" fill="url(#horn)" ${stroke}/>`,
];

export function giantHead({ horns }: MonsterLook): Part {
  return {
    box: [-96, -166, 214, 182],
    art: [
      giantHorns[horns],
      `<path d="M-54 -66Q-50 -116 12 -118Q76 -116 80 -64Q88 -6 52 4Q12 16 -30 4Q-58 -12 -54 -66Z" fill="url(#hide)" ${stroke}/>`,
      `<path d="M-30 -30Q20 -46 72 -32Q84 2 50 6Q10 14 -24 4Q-42 -8 -30 -30Z" fill="url(#dim)" ${stroke}/>`,
      '<path d="M-14 -18L-8 -50L6 -20ZM46 -20L60 -52L66 -20Z" fill="#fffdf0" stroke="#2b1712" stroke-width="4" stroke-linejoin="round"/>',
    ].join(''),
  };
}

export const giantEyes = (): Part => ({
  box: [-26, -26, 98, 46],
  art: `<path d="M-16 -10L16 -2Q10 14 -4 12Q-16 8 -16 -10ZM64 -10L36 -2Q40 14 52 12Q64 8 64 -10Z" fill="url(#iris)" ${stroke}/><path d="M-20 -18L20 -6M68 -18L34 -6" stroke="${line}" stroke-width="9" stroke-linecap="round"/>`,
});

export const giantArm = (): Part => ({
  box: [-58, -46, 116, 230],
  art: [
    `<path d="M-34 0Q-40 -40 2 -40Q42 -38 36 2L38 100H-34Z" fill="url(#hide)" ${stroke}/>`,
    `<path d="M-40 78Q0 62 42 78L44 112Q0 124 -42 112Z" fill="url(#horn)" ${stroke}/>`,
    `<path d="M-44 118Q-54 172 -16 176Q34 182 46 160Q56 130 40 112Q0 100 -44 118Z" fill="url(#hide)" ${stroke}/><path d="M-14 174Q-18 152 -10 142M12 176Q8 154 14 144M32 170Q30 154 34 146" fill="none" stroke="${line}" stroke-width="4.500" stroke-linecap="round"/>`,
  ].join(''),
});

export const giantLeg = (): Part => ({
  box: [-46, -24, 104, 124],
  art: `<path d="M-34 -10Q0 -24 34 -10L36 60Q56 70 50 88Q6 100 -40 90Q-44 40 -34 -10Z" fill="url(#dim)" ${stroke}/><path d="M10 90l8 -14l7 13M30 88l7 -13l8 11" fill="#fffdf0" stroke="${line}" stroke-width="3.500"/>`,
});

import { fade, line, type Part, shade, stroke } from './brush';
import type { Look } from './look';

// Heroes look to the right; what is nearer to us stands on their left.

/** Gradients that every part refers to. */
export function heroPaints({ skin, hair, cloth, lining, trim, eyes }: Look): string {
  return [
    fade('skin', shade(skin, 0.25), shade(skin, -0.1)),
    fade('hair', shade(hair, 0.22), shade(hair, -0.25)),
    fade('mane', shade(hair, -0.12), shade(hair, -0.42)),
    fade('cloth', shade(cloth, 0.2), shade(cloth, -0.25)),
    fade('lining', shade(lining, 0.12), shade(lining, -0.3)),
    fade('trim', shade(trim, 0.4), shade(trim, -0.15)),
    fade('steel', '#f4f6fa', '#7f8ba0'),
    fade('gold', '#fff3c4', '#b3762a'),
    fade('wood', '#a5703f', '#5a3318'),
    fade('iris', shade(eyes, -0.45), shade(eyes, 0.35)),
  ].join('');
}

const bangs = [
  'L66 -92Q58 -76 44 -72Q50 -88 44 -102Q30 -80 4 -74Q12 -90 8 -104Q-10 -80 -34 -70L-38 -36Q-52 -46 -60 -34Q-76 -46 -72 -66Z',
  'L70 -84Q62 -100 46 -112Q20 -84 -34 -78Q-34 -54 -44 -34Q-52 -44 -62 -36Q-76 -48 -72 -66Z',
  'L68 -88Q54 -84 40 -92L34 -74L24 -92L12 -70L2 -90L-12 -68L-24 -84L-34 -62L-40 -34Q-54 -46 -62 -34Q-76 -46 -72 -66Z',
  'L70 -80Q66 -108 30 -118Q36 -92 20 -76Q22 -96 10 -112Q-8 -84 -32 -76Q-30 -50 -42 -26Q-52 -40 -62 -32Q-76 -46 -72 -66Z',
];

const eye = (x: number, y: number, wide: number, high: number) =>
  [
    `<ellipse cx="${x}" cy="${y}" rx="${wide}" ry="${high}" fill="#fff"/>`,
    `<ellipse cx="${x + 1.5}" cy="${y + 1}" rx="${wide * 0.82}" ry="${high * 0.92}" fill="url(#iris)"/>`,
    `<ellipse cx="${x + 1.5}" cy="${y + 2}" rx="${wide * 0.38}" ry="${high * 0.45}" fill="${line}"/>`,
    `<circle cx="${x - wide * 0.22}" cy="${y - high * 0.42}" r="${wide * 0.34}" fill="#fff"/>`,
    `<circle cx="${x + wide * 0.45}" cy="${y + high * 0.5}" r="${wide * 0.18}" fill="#fff" fill-opacity=".8"/>`,
    `<path d="M${x - wide * 1.25} ${y - high * 0.35}Q${x - wide * 0.2} ${y - high * 1.45} ${x + wide * 1.15} ${y - high * 0.45}" fill="none" stroke="${line}" stroke-width="6" stroke-linecap="round"/>`,
  ].join('');

const headgears: Record<Look['headgear'], string> = {
  none: '',
  crown: `<path d="M-14 -170L-20 -204L-4 -190L8 -214L20 -190L36 -204L30 -170Q8 -162 -14 -170Z" fill="url(#gold)" ${stroke}/><circle cx="8" cy="-184" r="7" fill="#d8402f" stroke="${line}" stroke-width="3"/>`,
  band: `<path d="M-74 -96Q-20 -134 84 -110L85 -94Q-16 -116 -74 -78Z" fill="url(#cloth)" ${stroke}/><path d="M-72 -90Q-104 -84 -112 -58Q-98 -66 -92 -62Q-100 -50 -96 -38Q-84 -64 -68 -78Z" fill="url(#cloth)" ${stroke}/>`,
  hat: `<path d="M-92 -112Q10 -160 108 -116Q100 -98 92 -100Q4 -132 -78 -94Q-94 -98 -92 -112Z" fill="url(#lining)" ${stroke}/><path d="M-58 -128Q-40 -226 -34 -232Q-10 -226 -2 -208Q40 -176 74 -128Q8 -148 -58 -128Z" fill="url(#cloth)" ${stroke}/><path d="M-56 -138Q8 -160 68 -138" fill="none" stroke="url(#trim)" stroke-width="10"/>`,
  horns: `<path d="M-46 -150Q-74 -166 -70 -206Q-58 -184 -24 -168Z" fill="url(#trim)" ${stroke}/><path d="M50 -160Q82 -172 84 -210Q66 -190 30 -174Z" fill="url(#trim)" ${stroke}/>`,
  ears: `<path d="M-62 -134Q-78 -184 -64 -216Q-32 -200 -18 -164Z" fill="url(#hair)" ${stroke}/><path d="M-54 -150Q-62 -180 -56 -198Q-40 -186 -32 -164Z" fill="#ffc9bd"/><path d="M38 -166Q52 -204 82 -212Q92 -176 74 -134Z" fill="url(#hair)" ${stroke}/><path d="M52 -168Q60 -192 76 -198Q80 -176 70 -150Z" fill="#ffc9bd"/>`,
  flower: `<g transform="translate(-44 -146)" ${stroke}>${[0, 72, 144, 216, 288].map(turn => `<ellipse cx="0" cy="-15" rx="11" ry="15" fill="url(#trim)" transform="rotate(${turn})"/>`).join('')}<circle r="8" fill="#f0bf45"/></g>`,
  helmet: `<path d="M-76 -78Q-90 -184 8 -186Q100 -186 90 -86L72 -98Q8 -128 -50 -98L-56 -58Z" fill="url(#steel)" ${stroke}/><path d="M-2 -186Q6 -226 -58 -232Q-30 -214 -34 -190Q-28 -178 -14 -184Z" fill="url(#cloth)" ${stroke}/><path d="M8 -186L2 -116L22 -106L30 -118Z" fill="url(#gold)" ${stroke}/>`,
};

export function head({ bangs: style, headgear }: Look): Part {
  const art = [
    `<path d="M-50 -72Q-70 -84 -68 -64Q-66 -44 -46 -46Z" fill="url(#skin)" ${stroke}/>`,
    `<path d="M-56 -92C-58 -46 -34 -10 12 -6C50 -5 74 -38 74 -84C74 -130 50 -152 8 -152C-36 -152 -56 -128 -56 -92Z" fill="url(#skin)" ${stroke}/>`,
    '<ellipse cx="-12" cy="-36" rx="13" ry="7" fill="#ff8a78" fill-opacity=".45"/><ellipse cx="56" cy="-37" rx="10" ry="7" fill="#ff8a78" fill-opacity=".45"/>',
    `<path d="M18 -25Q28 -16 38 -26" fill="none" stroke="${line}" stroke-width="4" stroke-linecap="round"/><path d="M31 -46l4 3" stroke="#c98a6a" stroke-width="3.500" stroke-linecap="round"/>`,
    `<path d="M-16 -92Q-2 -100 12 -93M42 -95Q52 -100 63 -93" fill="none" stroke="url(#mane)" stroke-width="6" stroke-linecap="round"/>`,
  ];
  const hair = [
    `<path d="M-72 -66C-92 -128 -62 -180 8 -180C74 -180 98 -134 86 -84L76 -56${bangs[style]}" fill="url(#hair)" ${stroke}/>`,
    '<path d="M-52 -128Q-20 -160 30 -158Q-14 -146 -40 -116Z" fill="#fff" fill-opacity=".28"/>',
  ];
  return { box: [-120, -240, 240, 244], art: art.join('') + hair.join('') + headgears[headgear] };
}

/** On a bone of their own, so that they can blink. Drawn below the hair's tips would be right, but the tips end above them. */
export function eyes(): Part {
  return { box: [-32, -34, 104, 62], art: eye(0, 0, 13.5, 19) + eye(53, 0, 11, 18.5) };
}

const manes: Record<Look['mane'], string> = {
  short: 'M-66 -30Q-92 -80 -70 -110H70Q92 -70 70 -34Q40 -14 20 -20Q-30 -4 -66 -30Z',
  long: 'M-70 -110Q-110 -20 -96 60Q-92 110 -70 128Q-66 108 -52 100Q-44 124 -20 134Q-18 108 -6 96Q14 60 40 -20L66 -110Z',
  ponytail:
    'M-30 -150Q-120 -176 -134 -90Q-142 -20 -112 50Q-106 30 -96 24Q-94 44 -80 56Q-78 0 -70 -40Q-60 -90 -20 -116Z',
  buns: 'M-60 -130Q-110 -130 -106 -166Q-98 -206 -58 -198Q-30 -186 -34 -150ZM60 -130Q112 -134 104 -172Q94 -206 58 -196Q32 -182 40 -150ZM-66 -30Q-90 -80 -66 -110H70Q92 -70 70 -34Q0 0 -66 -30Z',
  braid:
    'M-66 -40Q-90 -80 -66 -110H70Q90 -70 66 -40Q20 -10 -30 -16Q-28 6 -42 20Q-34 40 -50 56Q-42 76 -58 90Q-54 110 -72 126Q-86 106 -78 90Q-90 74 -78 56Q-90 38 -76 20Q-84 0 -66 -16Z',
};

/** Hair behind the head; it turns on the neck and swings after it. */
export function mane({ mane: style }: Look): Part {
  return { box: [-146, -210, 260, 350], art: `<path d="${manes[style]}" fill="url(#mane)" ${stroke}/>` };
}

/** From the hips (0) to the shoulders, with the skirts of the coat below. */
export function torso({ armoured }: Look): Part {
  const coat = [
    `<path d="M-34 -12L-58 56Q0 78 60 54L36 -12Z" fill="url(#cloth)" ${stroke}/>`,
    '<path d="M-55 46Q0 68 57 45" fill="none" stroke="url(#trim)" stroke-width="8"/>',
    `<path d="M4 -10L-8 64Q10 67 26 64L22 -10Z" fill="url(#lining)" ${stroke}/><path d="M-4 52Q10 56 24 52" fill="none" stroke="url(#trim)" stroke-width="6"/>`,
    `<path d="M-42 -100Q2 -116 46 -100Q50 -56 38 -10Q2 2 -36 -10Q-50 -56 -42 -100Z" fill="url(#cloth)" ${stroke}/>`,
  ];
  const front = armoured
    ? `<path d="M-34 -96Q4 -84 40 -96Q44 -58 30 -34Q8 -20 -22 -34Q-40 -58 -34 -96Z" fill="url(#steel)" ${stroke}/><path d="M8 -88V-28M-30 -64Q8 -50 36 -64" fill="none" stroke="${line}" stroke-opacity=".45" stroke-width="4"/><circle cx="8" cy="-64" r="9" fill="url(#gold)" stroke="${line}" stroke-width="3.500"/>`
    : `<path d="M-18 -106L14 -50L34 -104" fill="url(#lining)" ${stroke}/><path d="M-20 -104L14 -46L18 -12M36 -104L14 -46" fill="none" stroke="url(#trim)" stroke-width="8" stroke-linejoin="round"/>`;
  const belt = `<path d="M-40 -22Q2 -10 41 -22L39 -4Q2 8 -38 -4Z" fill="url(#lining)" ${stroke}/><rect x="2" y="-20" width="20" height="20" rx="5" fill="url(#gold)" stroke="${line}" stroke-width="4"/>`;
  return { box: [-66, -118, 132, 196], art: coat.join('') + front + belt };
}

/** Hangs down from the shoulder, the hand at 74. */
export function arm({ armoured }: Look, near: boolean): Part {
  const sleeve = armoured
    ? `<path d="M-15 -4Q0 -12 15 -4L13 42H-13Z" fill="url(#cloth)" ${stroke}/><path d="M-15 36Q0 30 15 36L12 64H-12Z" fill="url(#steel)" ${stroke}/>`
    : `<path d="M-15 -6Q0 -14 15 -6L26 58Q0 72 -24 58Z" fill="url(#cloth)" ${stroke}/><path d="M-22 52Q0 66 24 52" fill="none" stroke="url(#trim)" stroke-width="7"/>`;
  const pauldron = armoured
    ? `<path d="M-24 8Q-28 -24 2 -26Q28 -24 24 8Q0 16 -24 8Z" fill="url(#${near ? 'steel' : 'lining'})" ${stroke}/><path d="M-20 2Q0 9 20 2" fill="none" stroke="url(#gold)" stroke-width="5"/>`
    : '';
  return {
    box: [-32, -32, 64, 124],
    art: `<circle cx="0" cy="74" r="13" fill="url(#skin)" ${stroke}/>${sleeve}${pauldron}`,
  };
}

/** From the hip down to the sole at 112. */
export function leg({ armoured }: Look): Part {
  return {
    box: [-26, -10, 66, 128],
    art: [
      `<path d="M-17 -4H17L14 70H-13Z" fill="url(#lining)" ${stroke}/>`,
      `<path d="M-17 58Q0 50 17 58L16 86Q36 92 34 109Q8 114 -17 109Q-20 84 -17 58Z" fill="url(#${armoured ? 'steel' : 'wood'})" ${stroke}/>`,
      '<path d="M-15 63Q0 56 15 63" fill="none" stroke="url(#trim)" stroke-width="6"/>',
    ].join(''),
  };
}

export function cape(): Part {
  return {
    box: [-106, -14, 150, 170],
    art: `<path d="M-34 -4Q0 -14 34 -2L22 120Q4 138 -16 126Q-34 148 -58 130Q-78 146 -98 124Q-62 70 -34 -4Z" fill="url(#cloth)" ${stroke}/><path d="M-30 20Q-40 80 -58 120M-4 14Q-10 80 -14 116" fill="none" stroke="${line}" stroke-opacity=".35" stroke-width="5" stroke-linecap="round"/>`,
  };
}

const gripWood = (from: number, to: number) => `<path d="M-5 ${from}H5V${to}H-5Z" fill="url(#wood)" ${stroke}/>`;

/** Held at the origin, pointing up. */
const weapons: Record<Look['weapon'], Part> = {
  sword: {
    box: [-34, -172, 68, 214],
    art: `${gripWood(-4, 30)}<path d="M-11 -10V-138L0 -164L11 -138V-10Z" fill="url(#steel)" ${stroke}/><path d="M0 -150V-14" stroke="#fff" stroke-width="4" stroke-opacity=".8"/><path d="M-28 -14Q0 -4 28 -14L26 0Q0 8 -26 0Z" fill="url(#gold)" ${stroke}/><circle cy="34" r="6" fill="url(#gold)" ${stroke}/>`,
  },
  greatsword: {
    box: [-42, -214, 84, 266],
    art: `${gripWood(-4, 38)}<path d="M-20 -12L-24 -160L4 -206L24 -156L20 -12Z" fill="url(#steel)" ${stroke}/><path d="M2 -186L6 -20" stroke="url(#lining)" stroke-width="8"/><path d="M-36 -20L0 -8L36 -20L30 2H-30Z" fill="url(#gold)" ${stroke}/><circle cy="42" r="7" fill="url(#trim)" ${stroke}/>`,
  },
  spear: {
    box: [-36, -236, 72, 356],
    art: `${gripWood(-150, 112)}<path d="M0 -228L17 -178L8 -150H-8L-17 -178Z" fill="url(#steel)" ${stroke}/><path d="M-8 -150Q-32 -136 -26 -108Q-10 -122 0 -118Q10 -122 26 -108Q32 -136 8 -150Z" fill="#d8402f" ${stroke}/>`,
  },
  staff: {
    box: [-44, -206, 88, 316],
    art: `${gripWood(-130, 104)}<path d="M-6 -124Q-42 -140 -30 -180Q-24 -158 0 -156Q24 -158 30 -180Q42 -140 6 -124Z" fill="url(#gold)" ${stroke}/><circle cy="-172" r="19" fill="url(#iris)" ${stroke}/><circle cx="-6" cy="-179" r="6" fill="#fff" fill-opacity=".85"/>`,
  },
  axe: {
    box: [-62, -158, 126, 262],
    art: `${gripWood(-140, 96)}<path d="M6 -142Q52 -158 56 -106Q50 -64 6 -78Q16 -110 6 -142Z" fill="url(#steel)" ${stroke}/><path d="M-6 -136Q-34 -142 -46 -112Q-36 -84 -6 -86Z" fill="url(#steel)" ${stroke}/><path d="M-10 -146H10V-72H-10Z" fill="url(#gold)" ${stroke}/>`,
  },
  fan: {
    box: [-78, -104, 156, 122],
    art: `<path d="M0 8L-70 -48Q-46 -98 0 -98Q46 -98 70 -48Z" fill="url(#trim)" ${stroke}/><path d="M-58 -42Q-38 -78 0 -78Q38 -78 58 -42" fill="none" stroke="url(#cloth)" stroke-width="14"/><path d="M0 6L-48 -62M0 6L-18 -90M0 6L18 -90M0 6L48 -62" stroke="${line}" stroke-opacity=".5" stroke-width="3.500"/><circle cy="6" r="6" fill="url(#gold)" ${stroke}/>`,
  },
  bow: {
    box: [-30, -136, 74, 272],
    art: `<path d="M-16 -122L-16 122" stroke="#f7efe0" stroke-width="3"/><path d="M-20 -128Q40 -92 26 -22Q22 0 26 22Q40 92 -20 128Q18 84 8 24Q4 0 8 -24Q18 -84 -20 -128Z" fill="url(#wood)" ${stroke}/><path d="M6 -22H28V22H6Z" fill="url(#gold)" ${stroke}/>`,
  },
};

export const weapon = (look: Look): Part => weapons[look.weapon];

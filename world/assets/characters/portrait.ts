import { gold, ink, type ToneName, tones } from '../pictures/palette';
import { group, inner, type Picture, radial, vertical } from '../pictures/svg';
import type { Part } from './brush';
import { arm, eyes, head, heroPaints, mane, torso } from './heroArt';
import type { Look } from './look';
import { beastBody, beastEyes, giantBody, giantEyes, giantHead, type MonsterLook, monsterPaints } from './monsterArt';
import { halo, type YokaiLook, yokaiBody, yokaiEyes, yokaiPaints, yokaiSign, yokaiTail } from './yokaiArt';

const at = (x: number, y: number, { art }: Part, turn = 0) =>
  group(`translate(${x} ${y})${turn ? ` rotate(${turn})` : ''}`, art);

function framed(paints: string, figure: string, tone: ToneName, size: number): Picture {
  const { light, mid, edge } = tones[tone];
  const scale = size / 110;
  return {
    width: size,
    height: size,
    body: group(
      `scale(${scale})`,
      `<defs>${paints}${radial('back', light, `${mid}@0.5`, edge)}${vertical('rim', gold.light, gold.mid, gold.deep)}<clipPath id="cut">${inner(110, 110, 5, 11, '')}</clipPath></defs>`,
      inner(110, 110, 0.5, 15, `fill="${ink.line}"`),
      inner(110, 110, 2, 14, 'fill="url(#rim)"'),
      `<g clip-path="url(#cut)">${inner(110, 110, 5, 11, 'fill="url(#back)"')}${figure}</g>`,
      inner(110, 110, 5, 11, `fill="none" stroke="${ink.line}" stroke-width="1.5"`),
    ),
  };
}

/** Head and shoulders, the same face as the hero's skeleton. */
export function heroPortrait(look: Look, tone: ToneName, size = 110): Picture {
  const figure = group(
    'translate(52 104) scale(0.46)',
    at(0, 10, mane(look)),
    at(-4, 116, torso(look)),
    at(0, 10, head(look)),
    at(0, -54, eyes()),
  );
  return framed(heroPaints(look), figure, tone, size);
}

export function monsterPortrait(look: MonsterLook, tone: ToneName, size = 110): Picture {
  const figure =
    look.form === 'beast'
      ? group('translate(53 88) scale(0.36)', at(0, 0, beastBody(look)), at(0, -96, beastEyes()))
      : group(
          'translate(44 118) scale(0.42)',
          at(0, 20, giantBody(look)),
          at(40, -96, giantHead(look)),
          at(32, -158, giantEyes()),
        );
  return framed(monsterPaints(look), figure, tone, size);
}

/** The whole of a river spirit, without a frame. */
export function yokaiPortrait(look: YokaiLook): Picture {
  const isFish = look.form === 'fish';
  const figure = group(
    `translate(${isFish ? 62 : 55} 66) scale(0.42)`,
    at(0, 0, halo),
    at(isFish ? -62 : 0, isFish ? 0 : 10, yokaiTail(look)),
    at(0, 0, yokaiBody(look)),
    at(0, isFish ? -18 : -52, yokaiSign(look)),
    at(isFish ? 20 : 0, -2, yokaiEyes),
  );
  return { width: 110, height: 110, body: `<defs>${yokaiPaints(look)}</defs>${figure}` };
}

/** A card: the whole upper body on a tall picture. */
export function heroCard(look: Look, tone: ToneName): Picture {
  const { light, mid, deep, edge } = tones[tone];
  const [width, height] = [240, 360];
  const figure = group(
    'translate(114 218) scale(0.82)',
    at(0, 0, mane(look)),
    at(26, 26, arm(look, false), -20),
    at(-4, 106, torso(look)),
    at(0, 0, head(look)),
    at(0, -64, eyes()),
    at(-44, 24, arm(look, true), 14),
  );
  return {
    width,
    height,
    body: [
      `<defs>${heroPaints(look)}${vertical('back', light, `${mid}@0.4`, deep, edge)}${vertical('rim', gold.light, gold.mid, gold.deep)}${vertical('shade', '#000/0', '#000/0.7')}<clipPath id="cut">${inner(width, height, 7, 14, '')}</clipPath></defs>`,
      inner(width, height, 0.5, 20, `fill="${ink.line}"`),
      inner(width, height, 2, 19, 'fill="url(#rim)"'),
      `<g clip-path="url(#cut)">${inner(width, height, 7, 14, 'fill="url(#back)"')}<circle cx="120" cy="150" r="120" fill="#fff" fill-opacity=".16"/>${figure}<rect y="270" width="${width}" height="90" fill="url(#shade)"/></g>`,
      inner(width, height, 7, 14, `fill="none" stroke="${ink.line}" stroke-width="2"`),
      inner(width, height, 11, 11, `fill="none" stroke="${gold.bright}" stroke-opacity=".6" stroke-width="1.5"`),
    ].join(''),
  };
}

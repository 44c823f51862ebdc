import { TitleTable } from '../../../src/player/title/TitleTable';
import { filled } from '../../tables/filled';
import type { AssetName } from '../assetName';
import { lettering } from './lettering';
import { gold, ink, qualityTones, tones } from './palette';
import { group, type Picture, round, vertical } from './svg';

/** All plaques are this large, so that they can stand one below the other. */
const [WIDTH, HEIGHT] = [264, 84];
const LETTERS = 34;
/** What the ends leave for the name. */
const ROOM = 168;

interface Plaque {
  /** Around the origin. */
  art: string;
  /** Gradients that the art refers to. */
  paints: string;
  box: [x: number, y: number, width: number, height: number];
}

/** What a player may call themselves, on a plaque: the better the title, the richer its ends. */
export function plaqueOf({ id = 0 }: AssetName): Plaque {
  const { name, quality } = filled(TitleTable).get(id) ?? { name: '无名', quality: 1 };
  const { light, mid, deep, edge } = tones[qualityTones[quality - 1] ?? 'white'];
  const { d, width } = lettering(name, LETTERS);
  const size = Math.min(1, ROOM / width);
  const cloth = 'M-112 0L-96 -25H96L112 0L96 25H-96Z';
  const fan = (turn: number, length: number) =>
    `<path d="M0 0Q${length * 0.3} -11 ${length} 0Q${length * 0.3} 11 0 0Z" transform="rotate(${turn})" fill="url(#metal)" stroke="${ink.line}" stroke-width="2"/>`;
  const feathers = quality >= 6 ? [fan(-52, 32), fan(-24, 38), fan(24, 38), fan(52, 32)] : [fan(-28, 30), fan(28, 30)];
  const jewel = `<path d="M0 -13L11 0L0 13L-11 0Z" fill="${light}" stroke="${ink.line}" stroke-width="2.5"/><path d="M0 -8L5 -1H-5Z" fill="#fff"/>`;
  const end = (side: number) =>
    group(`translate(${side * 94} 0) scale(${side} 1)`, ...(quality >= 4 ? feathers : []), quality >= 3 ? jewel : '');
  return {
    box: [-WIDTH / 2, -HEIGHT / 2, WIDTH, HEIGHT],
    paints: vertical('cloth', mid, deep, edge) + vertical('metal', gold.light, gold.mid, gold.deep),
    art: [
      `<path d="${cloth}" fill="url(#cloth)" stroke="${ink.line}" stroke-width="9" stroke-linejoin="round"/>`,
      `<path d="${cloth}" fill="url(#cloth)" stroke="url(#metal)" stroke-width="4.5" stroke-linejoin="round"/>`,
      `<path d="M-92 -17H92M-92 17H92" stroke="${light}" stroke-opacity=".55" stroke-width="1.500"/>`,
      end(-1),
      end(1),
      `<path d="${d}" transform="scale(${round(size)}) translate(0 ${round(LETTERS * 0.37)})" fill="#fffbe6" stroke="${edge}" stroke-width="7" paint-order="stroke" stroke-linejoin="round"/>`,
    ].join(''),
  };
}

export function honourPlaque(name: AssetName): Picture {
  const { art, paints } = plaqueOf(name);
  const body = `<defs>${paints}</defs>${group(`translate(${WIDTH / 2} ${HEIGHT / 2})`, art)}`;
  return { width: WIDTH, height: HEIGHT, body };
}

import type { AssetName } from '../assetName';
import { placeOf } from '../chance';
import { roundButton } from './buttons';
import { medal, sign } from './icons';
import { place } from './marks';
import { qualityTones, type ToneName } from './palette';
import { panel } from './panels';
import { qualityFrame, rimFrame } from './qualityFrames';
import type { Picture } from './svg';

type Sign = readonly [words: string, icon: string, tone: ToneName];

const find = (signs: readonly Sign[], own: readonly string[]) =>
  signs.find(([words]) => words.split(' ').some(word => own.includes(word)));

/** In the order in which the game numbers them. */
const elements: readonly Sign[] = [
  ['common none all putong', 'polar-star', 'white'],
  ['fire huo', 'fire', 'red'],
  ['water shui', 'droplets', 'blue'],
  ['soil earth tu', 'peaks', 'orange'],
  ['wind feng', 'tornado', 'green'],
  ['pet lingjiang', 'fox-head', 'purple'],
];

/** An element's medal; `..._base` and `..._frame` are what lies behind and around a hero of that element. */
export function elementPicture({ own, id = 0 }: AssetName): Picture {
  if (own.includes('bg')) return panel();
  const [, icon, tone] = find(elements, own) ?? elements[id % elements.length]!;
  if (own.includes('base')) return qualityFrame(qualityTones.indexOf(tone) + 1);
  if (own.includes('frame')) return rimFrame(qualityTones.indexOf(tone) + 1);
  return medal(icon, tone, own.includes('small') ? 40 : 56);
}

const classes: readonly Sign[] = [
  ['warrior zhanshi', 'crossed-swords', 'red'],
  ['tank tanke', 'edged-shield', 'blue'],
  ['assassin cike', 'hooded-assassin', 'purple'],
  ['pastor mage fashi', 'wizard-staff', 'orange'],
  ['support fuzhu', 'healing', 'green'],
  ['shooter archer sheshou', 'pocket-bow', 'cyan'],
];

export function classPicture({ own, id = 1 }: AssetName): Picture {
  const [, icon, tone] = find(classes, own) ?? classes[(id + 5) % classes.length]!;
  if (own.includes('tab')) return sign(icon, 'cream', 48);
  return medal(icon, tone, own.includes('big') ? 110 : 56);
}

/** The first word that fits names the picture, so `crit_hurt` stands before `crit`. */
const attributes: readonly Sign[] = [
  ['steal xixue', 'heart-drop', 'red'],
  ['back reflect fantan', 'shield-reflect', 'purple'],
  ['cure heal zhiliao', 'health-normal', 'green'],
  ['control kongzhi', 'crossed-chains', 'purple'],
  ['bleed liuxue', 'bleeding-wound', 'red'],
  ['burn zhuoshao', 'flame', 'orange'],
  ['freeze bingdong', 'snowflake-1', 'blue'],
  ['stun xuanyun', 'star-swirl', 'yellow'],
  ['poison du', 'poison-bottle', 'green'],
  ['skill jineng', 'magic-swirl', 'purple'],
  ['armor armour pojia', 'breastplate', 'brown'],
  ['crit critical baoji', 'spiky-explosion', 'orange'],
  ['hit mingzhong', 'bullseye', 'red'],
  ['miss dodge shanbi', 'feathered-wing', 'cyan'],
  ['precise jingzhun', 'archery-target', 'green'],
  ['parry gedang', 'sword-clash', 'blue'],
  ['damage hurt shanghai', 'sword-brandish', 'red'],
  ['atk attack att gongji', 'crossed-swords', 'orange'],
  ['life hp health shengming', 'hearts', 'red'],
  ['defence defense def fangyu', 'shield', 'blue'],
  ['speed spd sudu', 'wingfoot', 'green'],
  ['anger nuqi', 'lightning-trio', 'yellow'],
];

/** Small, without a tile: it stands in lines of text. What wards an attribute off (`anti_...`) has its sign in steel. */
export function attributePicture({ own, path }: AssetName): Picture {
  const [, icon, tone] = find(attributes, own) ?? attributes[placeOf(path) % attributes.length]!;
  return sign(icon, own.includes('anti') ? 'white' : tone);
}

/** Medals for the first three, a plain disc for a number to stand on for the others. */
export function rankPicture({ id = 0 }: AssetName): Picture {
  return id >= 1 && id <= 3 ? place(id) : roundButton('brown', '', 64);
}

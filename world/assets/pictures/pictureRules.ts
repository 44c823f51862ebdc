import { assetFolders } from '../../../src/core/settings';
import { type AssetName, says } from '../assetName';
import { placeOf } from '../chance';
import { characterSeed, lookOf } from '../characters/look';
import { monsterLookOf } from '../characters/monsterArt';
import { heroCard, heroPortrait, monsterPortrait, yokaiPortrait } from '../characters/portrait';
import { yokaiOf } from '../characters/yokaiArt';
import { activityTitle } from './activityTitle';
import { barFill, barTrough, knob } from './bars';
import { boundBook } from './boundBook';
import { button, checkBox, roundButton, tab } from './buttons';
import { cavern } from './cavern';
import { deepWater } from './deepWater';
import { emoji } from './emoji';
import { buffSign, dusk, fightBand, fightSign } from './fightSigns';
import { gameCard } from './gameCard';
import { bannerPiece } from './guildBanners';
import { attributePicture, classPicture, elementPicture, rankPicture } from './heroSigns';
import { honourPlaque } from './honourPlaque';
import { iconFor, namedIcon } from './iconSet';
import { cardBack, coin, copperCoin, itemIcon, jewel, medal, sign, skillIcon, thing } from './icons';
import { anySkill, iconTopic } from './iconTopics';
import { jewelHeap } from './jewelHeap';
import { banner, chapterMap, surroundings } from './landscapes';
import { cavernBanner, ledge } from './ledge';
import * as marks from './marks';
import { pagodaStorey } from './pagodaStorey';
import { qualityTones, type ToneName, toneOf } from './palette';
import {
  divider,
  inputBox,
  panel,
  plain,
  row,
  shade,
  sideEdge,
  speechBubble,
  titleBar,
  veil,
  windowFrame,
} from './panels';
import { emptyCell, flare, qualityFrame, rimFrame, selection, socket } from './qualityFrames';
import { catchGround, glassJar, ripple, river } from './river';
import { islet, riverMap } from './riverMap';
import { cornerTag, sayingOf, stamp, wordArt } from './sayings';
import { moodOf, scene } from './scenes';
import { colourPlate, skillFrame, skillMark } from './skillFrames';
import { cannon, joystick, snakeField, snakePiece, snakeScenery } from './snakeField';
import { steppingStone } from './steppingStone';
import type { Picture } from './svg';
import { talentCard } from './talentCard';
import { bossSign, tomb, tombGate, tombPit, tombSlab, tombStairs } from './tomb';
import { warField } from './warField';
import { warTower } from './warTowers';

type Draw = (name: AssetName) => Picture;

const light = ({ own }: AssetName) => says(own, 'light paper white bai qian mi parchment xinxidi');
const chosen = ({ own }: AssetName) =>
  says(own, 'selected select on active xuanzhong liang checked choose') || own.at(-1) === '2';
const bright: readonly ToneName[] = ['blue', 'green', 'red', 'purple', 'orange', 'cyan', 'gold', 'pink', 'brown'];
const metals = ['gold', 'cream', 'blue', 'red', 'green', 'purple', 'white', 'orange', 'cyan'] as const;
/** Of the eight tiers. */
const starTones = ['gold', 'purple', 'red', 'cyan', 'orange', 'pink', 'green', 'blue'] as const;
const someTone = ({ own, path }: AssetName) => toneOf(own) ?? bright[placeOf(path) % bright.length]!;

/** The grade named by number or colour; unknown ones count as common. */
function grade({ own, id }: AssetName): number {
  if (id !== undefined && id >= 1 && id <= 8) return id;
  const tone = toneOf(own);
  const found = tone ? qualityTones.indexOf(tone) + 1 : 0;
  return says(own, 'rainbow caise') ? 8 : found || 1;
}

function buttonPicture(name: AssetName): Picture {
  const tone = toneOf(name.own);
  const small = says(name.own, 'small xiao mini');
  if (namedIcon(name.own)?.includes('-') || (!tone && name.own.some(word => iconTopic(word)))) return featureIcon(name);
  return says(name.own, 'round yuan') ? roundButton(tone ?? 'yellow', '') : button(tone ?? 'yellow', small);
}

const featureIcon: Draw = name => medal(iconFor(name.own, [], name.path), someTone(name));

function arrowPicture({ own }: AssetName): Picture {
  const turns = { right: 0, you: 0, down: 90, xia: 90, left: 180, zuo: 180, up: 270, shang: 270 };
  return marks.arrow(Object.entries(turns).find(([word]) => own.includes(word))?.[1] ?? 0);
}

const monstrous = ({ all }: AssetName) => says(all, 'monster boss enemy guai guaiwu');

function portrait(name: AssetName): Picture {
  const seed = characterSeed(name);
  const tone = toneOf(name.own) ?? bright[(placeOf(seed) * 2) % bright.length]!;
  return monstrous(name) ? monsterPortrait(monsterLookOf(seed), tone) : heroPortrait(lookOf(seed), tone);
}

function saying(name: AssetName): Picture {
  const text = sayingOf(name.own)!;
  if (/^已|阵亡/.test(text)) return stamp(text);
  return /推荐|新|热|限|免费|首充|特惠|稀有|史诗|传说/.test(text) ? cornerTag(text) : wordArt(text);
}

/** `bg_forest`, `login_bg` and every .jpg are places; any other `..._bg` is the plate behind something. */
function background(name: AssetName): Picture {
  const { own, all, extension, path } = name;
  const place =
    own[0] === 'bg' ||
    extension !== 'png' ||
    says(own, 'login loading battle main home scene beijing background changjing');
  // On a meadow armies meet: it is seen from above.
  if (place && own.includes('meadow')) return scene(moodOf(all, path), path, 720, 1280, 0.2);
  return place || says(all.slice(0, -own.length), 'bg scene background')
    ? scene(moodOf(all, path), path)
    : panel({ light: light(name) });
}

/** `guild_coin` has the sign of the guild on it. */
function currency({ own, path }: AssetName): Picture {
  const words = own.filter(word => iconTopic(word) && iconTopic(word) !== 'coin');
  if (!words.length && own.length === 1) return coin('crown', 'gold');
  const metal = (['gold', 'green', 'cyan', 'purple', 'white'] as const)[placeOf(path) % 5]!;
  return coin(iconFor(words, [], path), toneOf(own) ?? metal);
}

/** A portrait is also what a bare hero number shows. */
const isPerson = ({ all, id = 0 }: AssetName) =>
  id >= 100 && says(all, 'hero role juese yingxiong monster boss guaiwu');

/**
 * What the words of an address show, from the particular to the general. The file's own words are asked first; only when
 * they match nothing do the folders' words count.
 */
// biome-ignore format: a table
const rules: readonly [words: string, draw: Draw][] = [
  ['game+card', gameCard],
  ['talent+card', talentCard],
  ['skill+frame', name => skillFrame((['locked', 'awakened', 'passive'] as const).find(look => says(name.own, look)) ?? 'action')],
  ['skill+mark', name => skillMark(name.own)],
  ['fight+sign', name => fightSign(name.own)],
  ['fight+band', name => fightBand(toneOf(name.own) === 'dark')],
  ['edge+dusk', dusk],
  ['islet', islet],
  ['glass+jar', glassJar],
  ['river+map', riverMap],
  ['river', river],
  ['deep+water', deepWater],
  ['banner+cavern', cavernBanner],
  ['cavern', cavern],
  ['ledge', ledge],
  ['boss+sign', bossSign],
  ['tomb+slab', tombSlab],
  ['tomb+pit', tombPit],
  ['tomb+gate', tombGate],
  ['tomb+stairs', tombStairs],
  ['bg+tomb', tomb],
  ['stepping+stone', steppingStone],
  ['field+meadow field+snow', snakeField],
  ['scenery', snakeScenery],
  ['snake+head snake+body', snakePiece],
  ['turret cannon', cannon],
  ['joystick', joystick],
  ['ripple', ripple],
  ['war+field', warField],
  ['war+tower war+castle', warTower],
  ['war+rocket', () => medal('firework-rocket', 'red')],
  ['war+cup', name => sign('trophy', someTone(name))],
  ['catch', catchGround],
  ['loose+football', () => sign('soccer-ball', 'white')],
  ['bound+book', boundBook],
  ['storey terrace plinth pagoda', pagodaStorey],
  ['pointing+hand', marks.pointingHand],
  ['target+ring', marks.targetRing],
  ['speech+bubble', speechBubble],

  // small signs
  ['red+dot+num', marks.numberDot],
  ['reddot red+dot hongdian+hd dot hongdian', marks.redDot],
  ['no+picture', marks.noPicture],
  ['qr+code qrcode erweima', name => marks.qrCode(name.path)],
  ['close guanbi', marks.close],
  ['btn+star btn+desktop', featureIcon],
  ['btn+back fanhui return btn+exit', marks.back],
  ['help wenhao question', marks.help],
  ['lock suo locked', marks.lock],
  ['checkbox toggle+bg check+bg fuxuan', checkBox],
  ['switch kaiguan', name => marks.switched(!says(name.own, 'off guan'))],
  ['tick gou duihao check', marks.tick],
  ['arrow+rise arrow+green rise shangsheng', () => marks.change(true)],
  ['arrow+fall arrow+red fall xiajiang', () => marks.change(false)],
  ['arrow jiantou', arrowPicture],
  ['btn+add btn+plus plus jiahao', marks.plus],
  ['btn+reduce btn+minus minus jianhao', marks.minus],
  ['btn+play play bofang', marks.play],
  ['btn+pause pause zanting', marks.pause],
  ['star xing xingxing', name => marks.star(toneOf(name.own) ?? starTones[((name.id ?? 1) + 7) % 8]!, !says(name.own, 'grey gray empty off hui dull'))],

  ['title biaoti ribbon', name => titleBar(toneOf(name.own))],

  // frames of things
  ['socket', name => socket(toneOf(name.own) ?? 'white', chosen(name))],
  ['buff+tag', name => colourPlate(toneOf(name.own) ?? 'white')],
  ['select+frame selection xuanzhongkuang frame+selected chosen', selection],
  ['avatar+frame head+frame touxiangkuang rim', name => rimFrame(grade(name))],
  ['cell+empty empty+slot slot kongwei', emptyCell],
  ['flare guanghuan', name => flare(qualityTones[grade(name) - 1]!)],
  ['badge tier', name => cornerTag(sayingOf(name.own) ?? (['R', 'SR', 'SSR', 'SR', 'SSR', 'UR'] as const)[((name.id ?? 1) + 5) % 6]!)],
  ['quality pinzhi frame kuang item+bg', name => qualityFrame(grade(name))],

  // bars, tabs, buttons, fields
  ['slider+bg bar+bg bar+back progress+bg tiao+di jindutiao+di trough', barTrough],
  ['knob handle thumb huakuai', knob],
  ['bar progress jindu jindutiao tiao fill slider', name => barFill(toneOf(name.own) ?? (says(name.own, 'hp life blood xue') ? 'red' : says(name.own, 'mp anger nuqi') ? 'blue' : says(name.own, 'exp jingyan') ? 'green' : 'yellow'))],
  ['tab yeqian biaoqian', name => tab(chosen(name))],
  ['btn button anniu', buttonPicture],
  ['input edit shuru edt field', inputBox],

  // plates
  ['window chuangkou popup tanchuang dialog tankuang', name => windowFrame({ light: light(name) })],
  ['row list liebiao cell line+bg tiaomu', name => row({ light: light(name), selected: chosen(name), tone: toneOf(name.own) })],
  ['side+edge', sideEdge],
  ['divider line xian fengexian', divider],
  ['mask zhezhao veil masker', veil],
  ['shade tip+bg tips+bg toast heidi name+bg txt+bg text+bg lb+bg', shade],
  ['panel board plate di diban xinxidi', name => panel({ light: light(name) })],

  // places
  ['surroundings', name => surroundings(moodOf(name.all, name.path), name.path)],
  ['banner guanggao poster haibao ad', name => banner(moodOf(name.all, name.path), name.path)],
  ['chapter+map map+bg chapter zhangjie ditu+bg', name => chapterMap(name.path)],
  ['bg background beijing scene changjing', background],

  // people
  ['card+back kabei', name => cardBack(toneOf(name.own) ?? 'red')],
  ['card+hero lihui half banshen kapai card', name => heroCard(lookOf(characterSeed(name)), someTone(name))],
  ['head avatar touxiang portrait face', portrait],

  ['shadow yingzi', marks.groundShadow],
  ['standing+place', name => marks.standingPlace(toneOf(name.own) ?? 'gold')],
  ['rank+1 rank+2 rank+3 top+1 top+2 top+3 medal+1 medal+2 medal+3', rankPicture],

  // money, elements, classes, skills, features
  ['element yuansu race', elementPicture],
  ['job zhiye prof class', classPicture],
  ['copper tongqian tongbi', copperCoin],
  ['silver yinbi', () => coin('moon', 'white')],
  ['jade lingyu', () => jewel('green')],
  ['ingots', name => jewelHeap(name.id ?? 1)],
  ['diamond zuanshi yuanbao', name => jewel(toneOf(name.own) ?? 'cyan')],
  ['gold jinbi money', () => coin('crown', 'gold')],
  ['coin currency huobi', currency],
  ['attr shuxing attribute', attributePicture],
  ['emoji biaoqing bq expression', name => emoji(name.id || 1)],
  ['skill jineng buff talent tianfu', name => skillIcon(iconFor(name.own.filter(word => iconTopic(word) !== 'strike'), [], name.path, anySkill), someTone(name), placeOf(name.path))],
  ['func function main+icon feature menu', featureIcon],
];

const anyItemIcon: Draw = name => {
  const place = placeOf(name.path);
  return itemIcon(
    iconFor(name.own, name.all, name.path),
    toneOf(name.own) ?? metals[place % metals.length]!,
    bright[(place * 2) % bright.length]!,
  );
};

const largeThing: Draw = ({ own, path }) => thing(iconFor(own, [], path), toneOf(own) ?? 'gold');

/** One for each level, its place in the snow, and what its level stands on. */
const snowman: Draw = ({ own, id }) => {
  if (id) return sign('snowman', bright[id % bright.length]!, 74 + 2 * id);
  return own[0] === 'field' ? marks.standingPlace('cyan') : shade();
};

/** Folders that hold one kind of thing only, whatever else their files' names say. */
const folders: Record<string, Draw> = {
  attr: attributePicture,
  race: elementPicture,
  class: classPicture,
  rank: rankPicture,
  item: anyItemIcon,
  icon: featureIcon,
  thing: largeThing,
  buff: name => buffSign(name.own),
  title: activityTitle,
  snowman,
  honour: honourPlaque,
  yokai: name => yokaiPortrait(yokaiOf(name.own)),
};

/** Every address has a picture. */
export function pictureOf(name: AssetName): Picture {
  const { own, all, extension, path } = name;
  if (path.startsWith(`${assetFolders.icon}guild/`)) return bannerPiece(name);
  const folder = all.at(-own.length - 1);
  if (folder && Object.hasOwn(folders, folder)) return folders[folder]!(name);
  const tone = toneOf(own);
  if (tone && own.length === 1 && !says(own, 'gold jin')) return plain(tone);
  const byOwnWords = rules.find(([words]) => says(own, words));
  if (byOwnWords) return byOwnWords[1](name);
  if (isPerson(name)) return portrait(name);
  if (sayingOf(own)) return saying(name);
  if (extension === 'jpg' || extension === 'jpeg') return scene(moodOf(all, name.path), name.path);
  if (own.some(word => iconTopic(word)) && !says(all, 'skill skills func')) return anyItemIcon(name);
  const byFolder = rules.find(([words]) => says(all, words));
  return (byFolder?.[1] ?? anyItemIcon)(name);
}

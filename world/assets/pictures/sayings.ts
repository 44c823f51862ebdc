/*
 * Turns the words of an address into a short saying and sets it as a picture: gold letters, a
 * tilted seal or a small corner flag. `sayingOf` finds the text, and the drawing functions take
 * any text. They ask `lettering` for one outline and its width, make the picture as wide as that
 * needs, and paint the outline around a middle at x 0.
 */
import { lettering } from './lettering';
import { gold, ink, tones } from './palette';
import { group, inner, type Picture, round, vertical } from './svg';

/** What a picture or a result screen says, by the words of its address. */
// biome-ignore format: a word list
const sayings: Record<string, string> = {
  win: '胜利', victory: '胜利', shengli: '胜利', lose: '失败', fail: '失败', defeat: '失败', shibai: '失败', success: '成功', chenggong: '成功',
  levelup: '升级', shengji: '升级', upgrade: '升级', tupo: '突破', unlock: '解锁', jiesuo: '解锁', reward: '恭喜获得', huode: '恭喜获得', obtain: '恭喜获得',
  scored: '挑战结束', awaken: '觉醒成功', soulcast: '改造成功', soulbreak: '突破成功', soulfinish: '铸魂圆满', invasionrun: '闯关结束', inspire: '激励成功', starup: '升星成功', caught: '收服成功', gradeup: '进阶成功', potential: '潜能突破', voidbind: '虚空绑定', voidunbind: '解除绑定',
  heroswap: '置换成功', herorewind: '回溯成功',
  got: '已领取', received: '已领取', claimed: '已领取', yilingqu: '已领取', soldout: '已售罄', shouqing: '已售罄', bought: '已购买', passed: '已通关',
  tongguan: '已通关', finished: '已完成', wancheng: '已完成', done: '已完成', killed: '已击败', activated: '已激活', death: '阵亡', recommend: '推荐', tuijian: '推荐',
  new: '新', xin: '新', hot: '热卖', limited: '限定', xianding: '限定', xianshi: '限时', rare: '稀有', xiyou: '稀有', epic: '史诗', legend: '传说', free: '免费', mianfei: '免费', first: '首充', shouchong: '首充',
  guildmaster: '掌门', guildvice: '副掌门', guildelder: '长老',
  vs: 'VS', max: 'MAX', mvp: 'MVP', manji: '满级', sale: '特惠', tehui: '特惠', open: '开启', ready: '准备', logo: 'VASHMERE',
};

export function sayingOf(words: readonly string[]): string | undefined {
  // Exact words go first, in the order of the address, so `max`, `win` gives MAX. Then the words
  // are joined and searched for longer keys, so `level`, `up` is found as `levelup`. Keys of five
  // letters or fewer are left out there, since `new` or `hot` would turn up inside other words.
  // Among several hits the first in the table wins; without any the result is undefined.
  const joined = words.join('');
  for (const word of words) if (Object.hasOwn(sayings, word)) return sayings[word];
  return Object.entries(sayings).find(([word]) => word.length > 5 && joined.includes(word))?.[1];
}

/** Letters of gold, outlined twice; `dull` ones are for defeats. */
export function goldLetters(text: string, size: number, dull = false): { art: string; width: number } {
  const { d, width } = lettering(text, size);
  const fill = dull ? ['#eef2f8', '#8c97ab', '#4d566b'] : ['#fffbe0', gold.bright, '#d9832a'];
  const edge = dull ? '#2a3040' : '#7a2413';
  // Lowers the outline so that the letters stand around height 0, which lets callers place them by
  // their middle.
  const drop = round(size * 0.36);
  // The same outline is painted three times: ink, edge, then the gradient with no stroke, which
  // gives back what the strokes covered. Half of a stroke lies outside the letter, so at size 72
  // the ink stands out 7.2. The gradient is set in units of `size`, so it runs alike through every
  // letter.
  return {
    width,
    art: [
      `<defs><linearGradient id="letters" gradientUnits="userSpaceOnUse" x1="0" y1="${-size * 0.5}" x2="0" y2="${size * 0.45}"><stop stop-color="${fill[0]}"/><stop offset=".5" stop-color="${fill[1]}"/><stop offset="1" stop-color="${fill[2]}"/></linearGradient></defs>`,
      `<g transform="translate(0 ${drop})" stroke-linejoin="round"><path d="${d}" fill="${ink.line}" stroke="${ink.line}" stroke-width="${round(size * 0.2)}"/>`,
      `<path d="${d}" fill="${edge}" stroke="${edge}" stroke-width="${round(size * 0.11)}"/><path d="${d}" fill="url(#letters)"/></g>`,
    ].join(''),
  };
}

/** Words standing on their own. */
export function wordArt(text: string): Picture {
  // Compares the text itself, so a reworded defeat in the table must be changed here too.
  const dull = text === '失败' || text === '阵亡';
  const { art, width } = goldLetters(text, 72, dull);
  // Twelve spare units on each side hold the 7.2 of ink.
  const [wide, high] = [Math.ceil(width + 24), 100];
  return { width: wide, height: high, body: group(`translate(${wide / 2} ${high / 2})`, art) };
}

/** A red seal, set a little askew. */
export function stamp(text: string): Picture {
  const { d, width } = lettering(text, 34);
  const wide = Math.ceil(width + 34);
  const frame = (inset: number, thick: number) =>
    `<rect x="${-wide / 2 + inset}" y="${-28 + inset}" width="${wide - 2 * inset}" height="${56 - 2 * inset}" rx="8" fill="none" stroke="${tones.red.mid}" stroke-width="${thick}"/>`;
  const side = wide + 16;
  // Room for the tilt: at 12 degrees a plate 100 wide and 56 high needs about 76 in height and 110
  // in width, and gets 85 and 116.
  const high = Math.ceil(64 + wide * 0.21);
  return {
    width: side,
    height: high,
    body: group(
      `translate(${side / 2} ${high / 2}) rotate(-12)`,
      `<rect x="${-wide / 2}" y="-28" width="${wide}" height="56" rx="9" fill="#fff6e0" fill-opacity=".82"/>`,
      frame(2.5, 4.5),
      frame(8, 1.5),
      `<path d="${d}" transform="translate(0 12.5)" fill="${tones.red.mid}"/>`,
    ),
  };
}

/** A small flag in the corner of a cell. */
export function cornerTag(text: string): Picture {
  const { d, width } = lettering(text, 22);
  // At least 44 wide, so that a single character still gets a proper flag.
  const [wide, high] = [Math.ceil(Math.max(width + 26, 44)), 36];
  // `paint-order` puts the stroke under the fill, otherwise the thick outline would eat into small
  // letters.
  return {
    width: wide,
    height: high,
    body: [
      `<defs>${vertical('red', tones.red.light, `${tones.red.mid}@0.35`, tones.red.deep)}</defs>`,
      inner(wide, high, 1.5, 9, `fill="url(#red)" stroke="${gold.bright}" stroke-width="2.5"`),
      `<path d="${d}" transform="translate(${wide / 2} 26)" fill="#fff" stroke="${tones.red.edge}" stroke-width="4" paint-order="stroke" stroke-linejoin="round"/>`,
    ].join(''),
  };
}

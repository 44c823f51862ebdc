interface TierLook {
  name: string;
  /** The picture of a closed cell. */
  closed: string;
  /** The animation with which it opens. */
  breaks: string;
}

/** In what an activity with floors differs from the others. */
export interface FloorLook {
  banner: string;
  hint: string;
  autoText: string;
  shopText: string;
  /** By `FloorType`, from `LOW` on. */
  tiers: readonly [TierLook, TierLook, TierLook];
  /** What is left of a cell; nothing when it is empty. */
  opened: string;
  /** Of the effect, from the cell's middle. */
  offset: readonly [x: number, y: number];
  /** Seconds between an answer and the next cell, when the cells open by themselves. */
  pause: number;
  /** Seconds until an opened cell has its new picture. */
  changeDelay: number;
  /** Another choice is celebrated like the first one, and more simply. */
  celebratesEachChoice?: boolean;
}

/** The words say which icon of the set it is. */
const cells = (thing: string, tones: readonly [string, string, string]) => tones.map(tone => `item/${thing}_${tone}`);

function tiersOf(names: readonly string[], pictures: readonly string[], animations: readonly string[]) {
  const tier = (i: number): TierLook => ({ name: names[i]!, closed: pictures[i]!, breaks: animations[i]! });
  return [tier(0), tier(1), tier(2)] as const;
}

export const floorLooks = {
  jars: {
    banner: 'treasure_cave',
    hint: '点击罐子寻觅宝物',
    autoText: '一键探索',
    shopText: '工坊',
    tiers: tiersOf(['遗忘之地', '妖魔秘境', '厉鬼秘境'], cells('sealed_jar', ['orange', 'purple', 'red']), [
      'chui',
      'chui',
      'chui',
    ]),
    opened: 'cell_empty',
    offset: [0, -40],
    pause: 0.15,
    changeDelay: 0,
  },
  lanterns: {
    banner: 'lantern_night',
    hint: '点击灯笼寻觅宝物',
    autoText: '一键祈福',
    shopText: '商店',
    tiers: tiersOf(['财神灵庙', '福星金殿', '玉皇天宫'], cells('lantern', ['red', 'gold', 'purple']), [
      'deng2',
      'deng1',
      'deng3',
    ]),
    opened: '',
    offset: [0, -39.5],
    pause: 0.3,
    changeDelay: 0.1,
  },
  eggs: {
    banner: 'spring_forest',
    hint: '锤打福蛋获得宝藏',
    autoText: '一键敲蛋',
    shopText: '商店',
    tiers: tiersOf(['寻春山', '长青园', '寒衣林'], cells('easter_egg', ['green', 'gold', 'cyan']), [
      'ui_lv',
      'ui_hong',
      'ui_zi',
    ]),
    opened: 'cell_empty',
    offset: [0, -17],
    pause: 0.3,
    changeDelay: 0.1,
  },
  books: {
    banner: 'study_mountain',
    hint: '点击书本寻觅宝物',
    autoText: '一键探索',
    shopText: '商店',
    tiers: tiersOf(['学海秘境', '夫子学庙', '稷下学宫'], cells('book_cover', ['green', 'red', 'purple']), [
      'ui_lv',
      'ui_hong',
      'ui_zi',
    ]),
    opened: 'cell_empty',
    offset: [6, -6],
    pause: 0.15,
    changeDelay: 1,
    celebratesEachChoice: true,
  },
} satisfies Record<string, FloorLook>;

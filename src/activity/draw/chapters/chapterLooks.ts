import { ResPath } from '../../../core/res/ResPath';
import { EATYE } from '../../../data/EATYE';

/** The activity in one of its dresses. Pictures and skeletons are paths of `ResPath`. */
export interface ChapterLook {
  shopTitle: string;
  ground: string;
  /** What the pieces lie on. */
  stone: string;
  /** The player. */
  marker: string;
  shop: string;
  giftBag: string;
  /** Two lights behind the map. */
  lights: readonly (readonly [source: string, action: string])[];
}

const stone = (id: number) => ResPath.uiPath(`map/stepping_stone_round_${id}`);
const icon = (name: string) => ResPath.extPath('item', name);

const looks: Readonly<Record<number, ChapterLook>> = {
  [EATYE.Act348]: {
    shopTitle: '迎 春 商 店',
    ground: ResPath.uiPath('bg/bg_spring_fair'),
    stone: stone(1),
    marker: ResPath.uiPath('map/head_traveller_1'),
    shop: icon('shop_red'),
    giftBag: icon('gift_red'),
    lights: [[ResPath.spinePath('lamp_gold'), 'idle']],
  },
  1348: {
    shopTitle: '七 夕 商 店',
    ground: ResPath.uiPath('bg/bg_night_bridge'),
    stone: stone(3),
    marker: ResPath.uiPath('map/head_weaver_2'),
    shop: icon('shop_purple'),
    giftBag: icon('gift_purple'),
    lights: [
      [ResPath.spinePath('lamp_purple'), 'ui_qx'],
      [ResPath.spinePath('lamp_blue'), 'idle'],
    ],
  },
  2348: {
    shopTitle: '感 恩 商 店',
    ground: ResPath.uiPath('bg/bg_autumn_fair'),
    stone: stone(4),
    marker: ResPath.uiPath('map/head_farmer_3'),
    shop: icon('shop_orange'),
    giftBag: icon('gift_orange'),
    lights: [],
  },
};

export const lookOf = (actId: number): ChapterLook => looks[actId] ?? looks[EATYE.Act348]!;

/** Of what luck has brought: beside its count, and in the note of it. */
export const luckIcons = {
  double: ResPath.extPath('item', 'chest_gold'),
  discount: ResPath.extPath('item', 'coin_gold'),
};

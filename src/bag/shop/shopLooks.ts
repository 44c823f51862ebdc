import { ResPath } from '../../core/res/ResPath';
import { ShopType } from './ShopType';

/** Strips of an awning. */
export const CLOTHS = 9;

interface ShopLook {
  name: string;
  /** What lies behind the stall, and the two colours of its awning. */
  scene: string;
  cloth: readonly [string, string];
  /** The skeleton of whoever stands behind the counter, and what they say. */
  keeper: string;
  greeting: string;
}

const look = (name: string, scene: string, cloth: ShopLook['cloth'], keeper: string, greeting: string): ShopLook => ({
  name,
  scene: ResPath.uiPath(`bg/${scene}`),
  cloth,
  keeper: ResPath.modelPath(`${keeper}/${keeper}`),
  greeting,
});

const plain = look('商店', 'bg_shop_noon', ['red', 'white'], '1004', '客官里边请，价钱好商量！');

const looks: { readonly [type in ShopType]?: ShopLook } = {
  [ShopType.BlackMarket]: look(
    '黑市',
    'bg_night_market',
    ['purple', 'dark'],
    'monster_3002',
    '嘘……小声点。这些货天亮就没了，可别说是我卖的。',
  ),
  [ShopType.TimeSpace]: look('时空商店', 'bg_cave_shop', ['cyan', 'dark'], '1006', '昨日的宝物，明日的价钱。'),
  [ShopType.Mystery]: look(
    '神秘商店',
    'bg_forest_shop',
    ['green', 'yellow'],
    '1001',
    '修行缺的材料，我这里一年四季都有。',
  ),
  [ShopType.Skin]: look('皮肤商店', 'bg_spring_shop', ['pink', 'white'], '1007', '新到的云锦，最衬您的气度！'),
  [ShopType.Destiny]: look('天命商店', 'bg_arena_shop', ['red', 'yellow'], '1009', '凭战功来换，天命自有安排。'),
};

export const lookOf = (type: ShopType): ShopLook => looks[type] ?? plain;

import { BagModule } from '../../../bag/BagModule';
import { ItemData } from '../../../bag/item/ItemData';
import type { Thing } from '../../../bag/item/ItemTable';
import { toast } from '../../../core/open/toast';
import { ResPath } from '../../../core/res/ResPath';
import { BtnColor } from '../../../data/BtnColor';
import { EntityType } from '../../../data/EntityType';
import { GoodsState } from '../../../data/GoodsState';
import { HeroModule } from '../../../hero/HeroModule';
import { HeroTable } from '../../../hero/HeroTable';
import { HeroSkinTable } from '../../../hero/skin/HeroSkinTable';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { ActModule } from '../../ActModule';
import type { ActRewardRow } from '../../view/ActRewardStateItem';
import { goodsRow, offeredGoods } from './goodsRows';
import type { GoodsClaim, GoodsData } from './limitedGoods';

export interface ShowcaseRow extends ActRewardRow {
  things: readonly Thing[];
  picture: string;
  tag: string;
  /** That comes with the skin, or 0. */
  skill: number;
  isOwned: boolean;
}

/** In the order of the configuration. */
export function showcaseRows(actId: number, claim: (claim: GoodsClaim) => void): ShowcaseRow[] {
  const data = ActModule.Ins.getData<GoodsData>(actId);
  if (!data) return [];
  return offeredGoods(actId).map(goods => {
    const [, , things, , , , , skin = 0, picture = '', tag = ''] = goods;
    const row = goodsRow(actId, goods, data, claim);
    return {
      ...row,
      ...(row.status === GoodsState.HASBUY && { btnText: '已购买' }),
      ...(row.status === GoodsState.CANBUY && { btnColor: row.btnColor ?? BtnColor.YELLOW }),
      things,
      picture: ResPath.extPath('showcase', picture),
      tag,
      skill: HeroSkinTable.get(skin)?.skill ?? 0,
      isOwned: isOwned(things[0]),
    };
  });
}

/** Nobody buys twice what they have. */
export const asBought = (row: ShowcaseRow): ShowcaseRow =>
  row.isOwned
    ? {
        ...row,
        status: GoodsState.HASBUY,
        btnText: '已购买',
        btnColor: undefined,
        btnFunc: () => toast.show('已购买'),
      }
    : row;

function isOwned([kind, code]: Thing = [0, 0, 0]): boolean {
  if (kind === EntityType.Hero) return HeroModule.Ins.heroOfKind(HeroTable.get(code)?.heroKind ?? 0) !== undefined;
  const thing = EntityFactory.Ins.createByType(kind, code);
  return thing instanceof ItemData && BagModule.Ins.isSkinOwned(thing);
}

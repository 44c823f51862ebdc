import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import type { ActRewardRow } from '../../view/ActRewardStateItem';
import { ActRoundListPanel } from '../../view/ActRoundListPanel';
import { goodsRows } from './goodsRows';
import type { GoodsClaim } from './limitedGoods';
import { festivalPacks } from './samplePacks';
import { sampleShop } from './sampleShop';

/** `ActLimitedGoodsView` as a pop-up. */
@RegisterClass('ActLimitedGoodsPopup')
export class ActLimitedGoodsPopup extends ActRoundListPanel {
  protected override buildListData(): readonly ActRewardRow[] {
    return goodsRows(this.code, claim => this.act<GoodsClaim>(claim));
  }
}

sampleArgs(ActLimitedGoodsPopup, () => sampleShop(EATYE.Act41, festivalPacks));

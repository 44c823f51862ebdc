import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import type { ActRewardRow } from '../../view/ActRewardStateItem';
import { ActTaskListView } from '../../view/ActTaskListView';
import { goodsRows } from './goodsRows';
import type { GoodsClaim } from './limitedGoods';
import { sampleShop } from './sampleShop';

/** Packs that everybody can have a few times, each day, week or month. */
@RegisterClass('ActLimitedGoodsView')
export class ActLimitedGoodsView extends ActTaskListView {
  protected override buildListData(): readonly ActRewardRow[] {
    if (this.code === EATYE.Act43006) this.extraText.string = '礼包数量有限，售完即止';
    return goodsRows(this.code, claim => this.act<GoodsClaim>(claim));
  }
}

sampleArgs(ActLimitedGoodsView, () => sampleShop(EATYE.Act6));

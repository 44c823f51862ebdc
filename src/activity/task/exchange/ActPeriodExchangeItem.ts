import { RegisterClass } from '../../../core/base/RegisterClass';
import { ResPath } from '../../../core/res/ResPath';
import { field } from '../../../engine/fields';
import type { EffectIconItem } from '../../../ui/common/item/EffectIconItem';
import { toRecords } from '../../../ui/common/item/ItemGrid';
import type { LayoutListView } from '../../../ui/list/LayoutListView';
import { ActRewardStateItem } from '../../view/ActRewardStateItem';
import { showInRow } from '../showInRow';
import type { PeriodExchangeRow } from './PeriodExchangeAct';

const AND = ResPath.commonPath('plus');
const BECOMES = ResPath.commonPath('arrow_right');

/** 莲 + 铜钱 → 唤灵令 */
@RegisterClass('ActPeriodExchangeItem')
export class ActPeriodExchangeItem extends ActRewardStateItem<PeriodExchangeRow> {
  @field things!: LayoutListView<EffectIconItem>;

  override onRefresh(): void {
    super.onRefresh();
    const { costs, rewards } = this.data;
    const things = toRecords([...costs, ...rewards]).map((vo, i) => {
      return { vo, icon: i === 0 ? '' : i === costs.length ? BECOMES : AND };
    });
    showInRow(this.things, things, 4);
  }
}

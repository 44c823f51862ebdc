import { CurrencyType } from '../../../core/enums/CurrencyType';
import { EATYE } from '../../../data/EATYE';
import { EntityType } from '../../../data/EntityType';
import type { CostListData } from '../../../ui/common/cost/CostList';
import { ActHandler } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { topBarOf } from '../../topBar';
import type { TagDrawConfig } from './tagDraw';

@ActDecorator(EATYE.Act413)
export class TagDrawAct extends ActHandler {
  override viewName = 'ActTagDrawView';

  override topBarData(): CostListData {
    const [cost] = ActModule.Ins.getInfo<TagDrawConfig>(this.code)?.config?.t_const.cost ?? [];
    return topBarOf(cost ?? [EntityType.Currency, CurrencyType.Diamond]);
  }
}

import { BagModule } from '../../../bag/BagModule';
import { BagModuleEventType } from '../../../bag/BagModuleEventType';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { toast } from '../../../core/open/toast';
import { GoodsState } from '../../../data/GoodsState';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { askWhenSettled } from '../../../ui/view/askWhenSettled';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import type { Exchange, ExchangeData } from '../../purchase/goods/exchange';
import type { ActRewardRow } from '../../view/ActRewardStateItem';
import { ActTaskListView } from '../../view/ActTaskListView';
import { sampleAct } from '../../view/sampleAct';
import { type PeriodExchangeRow, periodOffers, periodRows } from './PeriodExchangeAct';
import { PERIOD_EXCHANGE } from './periodExchange';
import { samplePeriods } from './samplePeriods';

/** Without a price the player can have as many as they like. */
const MANY = 9999;

/** Things for other things. After some days there are others. */
@RegisterClass('ActPeriodExchangeView')
export class ActPeriodExchangeView extends ActTaskListView {
  protected override buildListData(): readonly PeriodExchangeRow[] {
    const [[, , costs = []] = []] = periodOffers(this.code);
    this.showStatus(
      '',
      costs.map(([kind, code]) => ({ kind, code })),
    );
    const btnFunc = ({ id }: ActRewardRow) => askWhenSettled(() => this.exchange(id));
    return periodRows(this.code).map(row => ({ ...row, btnFunc }));
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(BagModule.Ins, BagModuleEventType.Update, () => this.refresh());
  }

  private exchange(row?: number): void {
    const found = periodRows(this.code).find(({ id }) => id === row);
    if (!found) return;
    const { id, key, max, rewards, costs, status } = found;
    if (status === GoodsState.CANGET) {
      const affordable = costs.map(([kind, code, num]) => {
        return Math.floor((EntityFactory.Ins.createByType(kind, code)?.hasNum ?? 0) / num);
      });
      UIMgr.Ins.open('ItemExchangePopup', ViewLayerType.Window, {
        rewards,
        costs,
        maxNum: Math.min(max - key, MANY, ...affordable),
        costTip: '兑换消耗',
        remainText: `剩余兑换次数${max - key}`,
        buyFunc: ({ num }: { num: number }) => this.actNotifyFirst<Exchange>({ id, num }),
      });
    } else toast.show(status === GoodsState.RECEIVED ? '已换取' : '道具不足');
  }
}

sampleArgs(ActPeriodExchangeView, () =>
  sampleAct(PERIOD_EXCHANGE, samplePeriods, { received: [{ code: 2, times: 3 }] } satisfies ExchangeData),
);

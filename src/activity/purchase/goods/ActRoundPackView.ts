import { RegisterClass } from '../../../core/base/RegisterClass';
import { listOf } from '../../../core/base/readJson';
import { DAY } from '../../../core/time/calendar';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import { buy } from '../../buy';
import type { ActRewardRow } from '../../view/ActRewardStateItem';
import { ActTaskListView } from '../../view/ActTaskListView';
import { sampleAct } from '../../view/sampleAct';
import { packRow } from './packRow';
import type { RoundPack, RoundPackConfig, RoundPackData } from './packs';
import { roundPacks } from './samplePacks';
import { samplePrices } from './sampleShop';

/** Every few days other packs are sold. */
@RegisterClass('ActRoundPackView')
export class ActRoundPackView extends ActTaskListView<RoundPackConfig, RoundPackData> {
  protected override buildListData(): readonly ActRewardRow[] {
    const rows = this.packs.map(([goodsId, rewards, limit]) => {
      const { num = 0 } = listOf(this.data?.received).find(({ id }) => id === goodsId) ?? {};
      // the order itself names no product
      return packRow(goodsId, rewards, num, limit, () => buy(this.code, goodsId, { code: goodsId }, ''));
    });
    return rows.sort((a, b) => a.status - b.status || a.id! - b.id!);
  }

  /** Of the present round. */
  private get packs(): readonly RoundPack[] {
    const { config, startDt } = this.info ?? { startDt: 0 };
    if (!config || !this.data) return [];
    const [days, rounds] = config;
    const now = TimeMgr.Ins.periodsSince(startDt, days * DAY);
    return listOf(listOf(rounds).find(([round]) => round === now)?.[1]);
  }
}

sampleArgs(ActRoundPackView, () => {
  samplePrices();
  return sampleAct(EATYE.Act70, roundPacks, { received: [{ id: 1006, num: 2 }] } satisfies RoundPackData);
});

import { listOf } from '../../../core/base/readJson';
import { toast } from '../../../core/open/toast';
import { GoodsState } from '../../../data/GoodsState';
import { ActModule } from '../../ActModule';
import type { ActRewardRow } from '../../view/ActRewardStateItem';
import type { ChargeDayClaim, ChargeDaysConfig, ChargeDaysData } from './charges';

const refusals: { readonly [state in GoodsState]?: string } = {
  [GoodsState.RECEIVED]: '已领取',
  [GoodsState.UNFINISHED]: '未完成',
};

export function chargeDayRows(actId: number, claim?: (claim: ChargeDayClaim) => void): ActRewardRow[] {
  const info = ActModule.Ins.getInfo<ChargeDaysConfig>(actId);
  const data = ActModule.Ins.getData<ChargeDaysData>(actId);
  if (!info || !data) return [];
  const rows = listOf(info.config?.[1]).map(([id, days, rewards]) => {
    const open = listOf(data.received).includes(id) ? GoodsState.RECEIVED : GoodsState.CANGET;
    const status = (data.day ?? 0) >= days ? open : GoodsState.UNFINISHED;
    const refusal = refusals[status];
    const btnFunc = () => (refusal ? toast.show(refusal) : claim?.({ code: id }));
    return { actId, id, title: `累计充值${days}天`, rewards, status, btnFunc };
  });
  return rows.sort((a, b) => a.status - b.status);
}

import { toast } from '../../../core/open/toast';
import { GoodsState } from '../../../data/GoodsState';
import type { ActRewardRow } from '../../view/ActRewardStateItem';

/** Their buttons claim, or say why that can't be. */
export function withClaim(rows: readonly (ActRewardRow & { id: number })[], claim: (id: number) => void) {
  return rows.map(row => {
    const btnFunc = () => {
      if (row.status === GoodsState.CANGET) claim(row.id);
      else toast.show(row.status === GoodsState.RECEIVED ? '已领取' : '未满足条件');
    };
    return { ...row, btnFunc };
  });
}

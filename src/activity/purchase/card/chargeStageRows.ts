import { listOf, readJson } from '../../../core/base/readJson';
import { JumpMgr } from '../../../core/open/JumpMgr';
import { toast } from '../../../core/open/toast';
import { FeatureId } from '../../../data/FeatureId';
import { GoodsState } from '../../../data/GoodsState';
import { ActModule } from '../../ActModule';
import type { ActRewardRow } from '../../view/ActRewardStateItem';
import { type ChargeClaim, type ChargeStageConfig, type ChargeStageData, shownGoals } from './charges';

/** The goals of the stage that the player has reached. */
export function chargeStageRows(actId: number, claim?: (claim: ChargeClaim) => void): ActRewardRow[] {
  const info = ActModule.Ins.getInfo<ChargeStageConfig>(actId);
  const data = ActModule.Ins.getData<ChargeStageData>(actId);
  if (!info || !data) return [];
  const { amount = 0, received, roundNo } = data;
  const claimed = listOf(readJson<readonly number[]>(received, `What is claimed in activity ${actId}`));
  const goals = listOf(info.config?.[1]).find(([round]) => round === (roundNo || 1))?.[1] ?? [];
  const rows = shownGoals(goals, claimed).map(([id, max, rewards]) => {
    const status = stateOf(id, claimed, amount >= (max || 0));
    const title = max ? `累计充值 ${max}元可领取` : '免费领取';
    const btnFunc = () => onRow(status, () => claim?.({ id }));
    return { actId, id, title, ...(max && { key: amount, max }), rewards, status, btnFunc };
  });
  return rows.sort((a, b) => a.status - b.status || a.id - b.id);
}

function stateOf(id: number, claimed: readonly number[], isReached: boolean): GoodsState {
  if (claimed.includes(id)) return GoodsState.RECEIVED;
  return isReached ? GoodsState.CANGET : GoodsState.NeedRecharge;
}

function onRow(status: GoodsState, claim: () => void): void {
  if (status === GoodsState.CANGET) claim();
  else if (status === GoodsState.RECEIVED) toast.show('已领取');
  else JumpMgr.Ins.jumpTo(FeatureId.Recharge);
}

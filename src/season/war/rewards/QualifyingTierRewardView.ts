import { RegisterClass } from '../../../core/base/RegisterClass';
import { toast } from '../../../core/open/toast';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { sampleArgs } from '../../../ui/view/samples';
import { View } from '../../../ui/view/View';
import { QualifyingModule } from '../QualifyingModule';
import { QualifyingModuleEventType } from '../QualifyingModuleEventType';
import { QualifyingProxy } from '../QualifyingProxy';
import { QualifyingTierRewardTable } from '../qualifyingTables';
import { sampleWar } from '../sampleWar';
import { type QualifyingTierRewardItem, TierRewardState } from './QualifyingTierRewardItem';

function stateOf(code: number, level: number): TierRewardState {
  const { info, isTierRewardClaimed } = QualifyingModule.Ins;
  if (isTierRewardClaimed(code)) return TierRewardState.Got;
  return (info?.hLevel ?? 0) >= level ? TierRewardState.CanGet : TierRewardState.CantGet;
}

function claim(code: number, level: number): void {
  const state = stateOf(code, level);
  if (state === TierRewardState.CanGet) QualifyingProxy.Ins.sendClaimTierReward({ code });
  else toast.show(state === TierRewardState.Got ? '已领取' : '段位不足');
}

/** The page "段位奖励": what the tiers give. */
@RegisterClass('QualifyingTierRewardView')
export class QualifyingTierRewardView extends View {
  override fitToSafeArea = false;
  override blockInput = false;
  private readonly list = this.c('list', ScrollListView<QualifyingTierRewardItem>);

  protected override onShow(): void {
    this.listen(QualifyingModule.Ins, QualifyingModuleEventType.InfoChanged, () => this.refresh());
  }

  override refresh(): void {
    const rows = QualifyingTierRewardTable.store.getValues().toArray();
    const items = rows.map(({ code, key, reward }) => ({
      code,
      level: key,
      rewards: reward?.entites,
      state: stateOf(code, key),
      onClaim: claim,
    }));
    this.list.updateItems(items.sort((a, b) => a.state - b.state));
  }
}

sampleArgs(QualifyingTierRewardView, () => void sampleWar());

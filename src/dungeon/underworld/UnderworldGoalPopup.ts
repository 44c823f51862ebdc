import type { ActRewardRowItem } from '../../activity/popups/ActRewardRowItem';
import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { GoodsState } from '../../data/GoodsState';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { sampleUnderworld } from './sampleUnderworld';
import { UnderworldTowerModule } from './UnderworldTowerModule';
import { UnderworldTowerModuleEventType } from './UnderworldTowerModuleEventType';
import { UnderworldTowerProxy } from './UnderworldTowerProxy';

/** What some floors give besides, each once. */
@RegisterClass('UnderworldGoalPopup')
export class UnderworldGoalPopup extends PopupView {
  private readonly list = this.c('list', ScrollListView<ActRewardRowItem>);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    const tower = UnderworldTowerModule.Ins;
    this.listen(tower, UnderworldTowerModuleEventType.RewardClaimed, () => this.refresh());
    this.listen(tower, UnderworldTowerModuleEventType.InfoLoaded, () => this.refresh());
  }

  override refresh(): void {
    const rows = UnderworldTowerModule.Ins.goals.map(({ id, goalReward }) => ({
      id,
      status: UnderworldTowerModule.Ins.goalState(id),
      title: `通关${id}层`,
      rewards: goalReward?.entites.toArray(),
      btnFunc: () => claim(id),
    }));
    this.list.updateItems(rows.sort((a, b) => a.status - b.status || a.id - b.id));
  }
}

function claim(id: number): void {
  const state = UnderworldTowerModule.Ins.goalState(id);
  if (state === GoodsState.CANGET) UnderworldTowerProxy.Ins.getGoalReward({ id });
  else toast.show(state === GoodsState.RECEIVED ? '已领取' : '未通过该关卡');
}

sampleArgs(UnderworldGoalPopup, () => sampleUnderworld());

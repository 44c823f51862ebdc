import type { ActRewardRowItem } from '../../../activity/popups/ActRewardRowItem';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { GoodsState } from '../../../data/GoodsState';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { PopupView } from '../../../ui/view/PopupView';
import { sampleArgs } from '../../../ui/view/samples';
import { AdvModule } from '../AdvModule';
import { AdvModuleEventType } from '../AdvModuleEventType';
import { AdvProxy } from '../AdvProxy';
import { AdvSectionTable } from '../AdvSectionTable';
import { sampleContest } from '../sampleContest';
import { rewardStages } from '../stageRewards';

/** What the stages of the contest give, each once. */
@RegisterClass('AdvStageRewardPopup')
export class AdvStageRewardPopup extends PopupView {
  private readonly list = this.c('list', ScrollListView<ActRewardRowItem>);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(AdvModule.Ins, AdvModuleEventType.StageChanged, () => this.refresh());
  }

  override refresh(): void {
    const rows = rewardStages().map(id => ({
      id,
      status: stateOf(id),
      title: `关卡数通过${id}`,
      rewards: AdvSectionTable.get(id)?.rewards?.entites.toArray(),
      btnFunc: () => claim(id),
    }));
    this.list.updateItems(rows.sort((a, b) => a.status - b.status || a.id - b.id));
  }
}

function stateOf(stage: number): GoodsState {
  const { record = 0, claimed = [] } = AdvModule.Ins.stageInfo ?? {};
  if (stage > record) return GoodsState.UNFINISHED;
  return claimed.includes(stage) ? GoodsState.RECEIVED : GoodsState.CANGET;
}

function claim(id: number): void {
  const state = stateOf(id);
  if (state === GoodsState.CANGET) AdvProxy.Ins.stageReward({ id });
  else toast.show(state === GoodsState.RECEIVED ? '已领取' : '未通过该关卡');
}

sampleArgs(AdvStageRewardPopup, () => void sampleContest());

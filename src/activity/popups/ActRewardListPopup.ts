import { RegisterClass } from '../../core/base/RegisterClass';
import { listOf } from '../../core/base/readJson';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { GoodsState } from '../../data/GoodsState';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { sampleArgs } from '../../ui/view/samples';
import type { ActArgs } from '../view/ActWindow';
import { BaseActPopup } from '../view/BaseActPopup';
import { sampleAct } from '../view/sampleAct';
import type { ActRewardRowItem } from './ActRewardRowItem';
import { type GrowthConfig, type GrowthData, type GrowthGoal, goalState } from './growth';
import { sampleGrowth } from './sampleGrowth';

interface RewardListArgs extends ActArgs {
  /** Before the score that a reward takes: "成长值达到". */
  prefix: string;
}

/** What the score in an activity gives, each once. */
@RegisterClass('ActRewardListPopup')
export class ActRewardListPopup extends BaseActPopup<GrowthConfig, GrowthData, RewardListArgs> {
  readonly list = this.c('list', ScrollListView<ActRewardRowItem>);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override refresh(args?: RewardListArgs): void {
    super.refresh(args);
    const { score = 0 } = this.data ?? {};
    const rows = listOf(this.info?.config?.growthGoals).map(goal => {
      const { id, num, rewards } = goal;
      const status = goalState(goal, this.data ?? {});
      const title = `${this.args.prefix}${num}`;
      return { id, title, key: score, max: num, rewards, status, btnFunc: () => this.claim(goal) };
    });
    this.list.updateItems(rows.sort((a, b) => a.status - b.status || a.id - b.id));
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  private claim(goal: GrowthGoal): void {
    const state = goalState(goal, this.data ?? {});
    if (state === GoodsState.CANGET) this.act({ id: goal.id });
    else toast.show(state === GoodsState.RECEIVED ? '已领取' : '未达成');
  }
}

sampleArgs(ActRewardListPopup, () => ({ ...sampleAct(...sampleGrowth), prefix: '成长值达到' }));

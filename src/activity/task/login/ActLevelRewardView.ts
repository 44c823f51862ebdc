import { RegisterClass } from '../../../core/base/RegisterClass';
import { toast } from '../../../core/open/toast';
import { EATYE } from '../../../data/EATYE';
import { GoodsState } from '../../../data/GoodsState';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import type { ActRewardRow, ActRewardStateItem } from '../../view/ActRewardStateItem';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActView } from '../../view/BaseActView';
import { sampleAct } from '../../view/sampleAct';
import { levelRows } from './LevelRewardAct';
import type { LevelClaim, LevelData } from './levelRewards';
import { sampleLevels } from './sampleRewards';

/** Rewards for the levels that the player reaches. */
@RegisterClass('ActLevelRewardView')
export class ActLevelRewardView extends BaseActView {
  private readonly title = this.c('title', GameSprite);
  private readonly timeLeft = this.c('lb_time', GameLabel);
  readonly list = this.c('list', ScrollListView<ActRewardStateItem>);

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.setTitleImage(this.title);
    this.startCountdown(this.timeLeft);
    this.list.updateItems(levelRows(this.code).map(row => ({ ...row, btnFunc: this.claim })));
  }

  private readonly claim = ({ id = 0, status }: ActRewardRow): void => {
    if (status === GoodsState.CANGET) this.act<LevelClaim>({ levelId: id });
    else toast.show(status === GoodsState.RECEIVED ? '已领取' : '等级不足');
  };
}

sampleArgs(ActLevelRewardView, () =>
  sampleAct(EATYE.Act4, sampleLevels, { received: [{ id: 5, num: 1 }] } satisfies LevelData),
);

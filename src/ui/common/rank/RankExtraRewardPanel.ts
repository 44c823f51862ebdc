import { RegisterClass } from '../../../core/base/RegisterClass';
import { sampleArgs } from '../../view/samples';
import { GameLabel } from '../../widgets/GameLabel';
import { RankRewardPanel, sampleRewards } from './RankRewardPanel';
import { RewardStrip } from './RewardStrip';
import { rankBands } from './rankBands';

/** The same with rewards that don't depend on the place. */
@RegisterClass('RankExtraRewardPanel')
export class RankExtraRewardPanel extends RankRewardPanel {
  private readonly topLb = this.c('topLb', GameLabel);
  private readonly topRewards = this.c('topRewards', RewardStrip);

  override refresh(config = this.args): void {
    super.refresh(config);
    this.topLb.string = config.topRewardTxt ?? '---';
    this.topRewards.things = config.getTopRewards?.();
  }

  protected override bands(rankType: number) {
    return rankBands(rankType, 0, false);
  }

  /** Few take part, so that all places are told apart. */
  protected override placeText(rank: number): string {
    return String(rank || '未上榜');
  }
}

sampleArgs(RankExtraRewardPanel, () => ({
  ...sampleRewards(0),
  topRewardTxt: '首次击败',
  getTopRewards: () => [[1, 1, 500]],
}));

import { RegisterClass } from '../../../core/base/RegisterClass';
import { ScrollListView } from '../../list/ScrollListView';
import { sampleArgs } from '../../view/samples';
import { View } from '../../view/View';
import { GameLabel } from '../../widgets/GameLabel';
import type { RankBoardEntry } from './RankBoardEntry';
import type { RankRewardRowItem } from './RankRewardRowItem';

/** What the player's own results are rewarded with, whatever others do. */
@RegisterClass('AchievementPanel')
export class AchievementPanel extends View<RankBoardEntry> {
  override fitToSafeArea = false;
  override blockInput = false;
  private readonly titleLb = this.c('titleLb', GameLabel);
  private readonly firstLb = this.c('firstLb', GameLabel);
  private readonly secondLb = this.c('secondLb', GameLabel);
  private readonly list = this.c('list', ScrollListView<RankRewardRowItem>);

  override refresh({ titleStr, titleBar, createRewardList } = this.args): void {
    this.titleLb.string = titleStr ?? '---';
    const [first = '', second = ''] = titleBar ?? ['成就', '奖励'];
    this.firstLb.string = first;
    this.secondLb.string = second;
    this.list.items = createRewardList?.() ?? [];
  }
}

sampleArgs(AchievementPanel, () => ({
  titleStr: '奖励详情',
  titleBar: ['伤害', '奖励'],
  createRewardList: () =>
    Array.from({ length: 20 }, (_, i) => ({
      desc: i === 1 ? '对首领造成的伤害累计达到一千万点以上' : `${(i + 1) * 10}万`,
      rewards: [1, 2, 4, 1].slice(i % 4).map(code => [1, code, 100 * i]),
    })),
}));

import { RegisterClass } from '../../core/base/RegisterClass';
import { toast } from '../../core/open/toast';
import type { Node } from '../../engine/Node';
import { ProgressTrack } from '../../ui/common/display/ProgressTrack';
import type { RewardBubble } from '../../ui/common/reward/RewardBubble';
import { NodePanel } from '../../ui/view/NodePanel';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { duringSeason } from './duringSeason';
import { QualifyingModule } from './QualifyingModule';
import { QualifyingProxy } from './QualifyingProxy';
import { type DailyRewardRow, QualifyingDailyRewardTable } from './qualifyingTables';

/** Rewards for the challenges of the day. */
@RegisterClass('DailyBoxes')
export class DailyBoxes extends NodePanel {
  private readonly today = this.c('today', GameLabel);
  private readonly track = this.c('boxes', ProgressTrack);

  constructor(private readonly bubble: () => RewardBubble) {
    super();
  }

  private get challenges(): number {
    return QualifyingModule.Ins.info?.todayChallenges ?? 0;
  }

  override refresh(): void {
    const rows = QualifyingDailyRewardTable.store.getValues().toArray();
    const needs = rows.sort((a, b) => a.key - b.key).map(({ key }) => key);
    this.today.string = `${this.challenges}/${needs.at(-1) ?? 0}`;
    this.track.setTargets(needs);
    this.track.setProgress(this.challenges);
    this.track.setNodes(rows.map((cfg, i) => ({ cfg, index: i + 1, onTap: this.onTap })));
  }

  private readonly onTap = (row: DailyRewardRow, box: Node): void =>
    duringSeason(() => {
      const { code, key, reward } = row;
      const isClaimed = QualifyingModule.Ins.isDailyRewardClaimed(code);
      if (!isClaimed && this.challenges >= key) {
        QualifyingProxy.Ins.sendClaimDailyReward({ code });
        return;
      }
      toast.show(isClaimed ? '该奖励已领取' : `今日挑战${key}次可领取`);
      this.bubble().show(reward?.entites, box.toWorld(), { x: 0, y: 130 });
    });
}

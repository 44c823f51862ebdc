import { toast } from '../../core/open/toast';
import { EATYE } from '../../data/EATYE';
import { GoodsState } from '../../data/GoodsState';
import { engine } from '../../engine/Engine';
import { CommunityPanel } from '../../platform/community/CommunityPanel';
import { askCommunityStatus } from '../../platform/community/hostCommunity';
import type { ActRewardRow } from '../view/ActRewardStateItem';
import { type ActArgs, ActWindow } from '../view/ActWindow';
import type { HostTaskClaim } from './communityTask';

/** Base of the tabs with tasks that the host counts. */
export abstract class HostTaskPanel extends ActWindow(CommunityPanel)<ActArgs | undefined> {
  override code: number = EATYE.Act335;
  protected unfinishedText = '条件未满足';

  /** For the buttons of tasks. */
  protected readonly claim = ({ id = 0, status }: Pick<ActRewardRow, 'id' | 'status'>): void => {
    if (status === GoodsState.CANGET) this.act<HostTaskClaim>({ code: id });
    else toast.show(status === GoodsState.RECEIVED ? '已领取' : this.unfinishedText);
  };

  /** For `onShow`: the player may come back from the community. */
  protected askWhenBack(): void {
    this.listen(engine, 'show', askCommunityStatus);
  }
}

import { RegisterClass } from '../../../core/base/RegisterClass';
import { GoodsState } from '../../../data/GoodsState';
import { Color } from '../../../engine/Color';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { LayoutListView } from '../../../ui/list/LayoutListView';
import type { GameLabel } from '../../../ui/widgets/GameLabel';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { showInRow } from '../showInRow';
import type { ActDayRewardItem, DayReward } from './ActDayRewardItem';

interface CalendarDay {
  day: number;
  date: string;
  status: GoodsState;
  rewards: readonly DayReward[];
  isPicked: boolean;
  pick(): void;
}

const OPEN = Color.fromHex('#feefc4');
const CLAIMED = Color.fromHex('#5ae9cc');

/** A leaf of the calendar: its date, and what the day's tasks bring. */
@RegisterClass('ActCalendarDayItem')
export class ActCalendarDayItem extends BaseItem<CalendarDay> {
  @field daynum!: GameLabel;
  @field day_lb!: GameLabel;
  @field rewardList!: LayoutListView<ActDayRewardItem>;
  @field stateLb!: GameLabel;
  @field cover!: Node;
  @field glow!: Node;
  @field canProxy!: Node;

  override onRefresh(): void {
    const { day, date, status, rewards, isPicked } = this.data;
    const canClaim = status === GoodsState.CANGET;
    const isClaimed = status === GoodsState.RECEIVED;
    this.daynum.string = `第${day}天`;
    this.day_lb.string = date;
    showInRow(this.rewardList, rewards, 3);
    this.cover.active = !isPicked;
    this.glow.active = this.canProxy.active = canClaim;
    this.stateLb.node.active = !canClaim;
    this.stateLb.string = isClaimed ? '已领取' : '完成任务福利';
    this.stateLb.node.color = isClaimed ? CLAIMED : OPEN;
    this.getComponent(ScaleButton)!.enabled = false; // the strip sizes its leaves
  }

  override onTouch(): void {
    this.data.pick();
  }
}

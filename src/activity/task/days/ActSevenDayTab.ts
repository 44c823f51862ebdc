import { RegisterClass } from '../../../core/base/RegisterClass';
import { Color } from '../../../engine/Color';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { GameLabel } from '../../../ui/widgets/GameLabel';

interface DayTab {
  day: number;
  isChosen: boolean;
  /** All its tasks are done. */
  isComplete: boolean;
  isClaimed: boolean;
  choose(): void;
}

const BRIGHT = Color.fromHex('#ffe46e');
const DULL = Color.fromHex('#d19543');

@RegisterClass('ActSevenDayTab')
export class ActSevenDayTab extends BaseItem<DayTab> {
  @field dayLb!: GameLabel;
  @field doneMark!: Node;
  @field frame!: Node;
  @field dot!: Node;

  override onRefresh(): void {
    const { day, isChosen, isComplete, isClaimed } = this.data;
    this.dayLb.string = `第${day}天`;
    this.dayLb.node.color = isChosen || isComplete || isClaimed ? BRIGHT : DULL;
    this.doneMark.active = isComplete;
    this.frame.active = isChosen;
    this.dot.active = isComplete && !isClaimed;
  }

  override onTouch(): void {
    this.data.choose();
  }
}

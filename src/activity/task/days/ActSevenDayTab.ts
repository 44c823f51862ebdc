import { RegisterClass } from '../../../core/base/RegisterClass';
import { GoodsState } from '../../../data/GoodsState';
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
  /** Of its rewards: a day that is still to come may be complete already. */
  status: GoodsState;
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
    const { day, isChosen, isComplete, status } = this.data;
    this.dayLb.string = `第${day}天`;
    this.dayLb.node.color = isChosen || isComplete || status === GoodsState.RECEIVED ? BRIGHT : DULL;
    this.doneMark.active = isComplete;
    this.frame.active = isChosen;
    this.dot.active = status === GoodsState.CANGET;
  }

  override onTouch(): void {
    this.data.choose();
  }
}

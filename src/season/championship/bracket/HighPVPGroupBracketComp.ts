import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { BracketBoard } from './BracketBoard';
import { type GroupMatches, groupSeats } from './bracketSeats';

/** How one of eight comes out of a group. */
@RegisterClass('HighPVPGroupBracketComp')
export class HighPVPGroupBracketComp extends BaseItem<{ matches: GroupMatches }> {
  @field board!: BracketBoard;

  override onRefresh(): void {
    this.board.show(groupSeats(this.data.matches));
  }
}

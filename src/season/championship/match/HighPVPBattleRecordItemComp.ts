import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { HighPvpMatchCard, MatchCardData } from './HighPvpMatchCard';

/** A match of the past, on a card that is a little smaller than elsewhere. */
@RegisterClass('HighPVPBattleRecordItemComp')
export class HighPVPBattleRecordItemComp extends BaseItem<MatchCardData> {
  @field card!: HighPvpMatchCard;

  override onRefresh(): void {
    this.card.data = this.data;
  }
}

import { RegisterClass } from '../../core/base/RegisterClass';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import { placeRow } from '../../ui/common/rank/placeRow';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameSprite } from '../../ui/widgets/GameSprite';

interface Share {
  name: string;
  num: number;
  /** From 1. */
  place: number;
}

@RegisterClass('ActRankListItem')
export class ActRankListItem extends BaseItem<Share> {
  @field ground!: GameSprite;
  @field name_23!: Label;
  @field num_23!: Label;

  override onRefresh(): void {
    const { name, num, place } = this.data;
    this.ground.source = placeRow(place);
    this.name_23.string = name;
    this.num_23.string = String(num);
  }
}

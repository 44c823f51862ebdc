import { RegisterClass } from '../../core/base/RegisterClass';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import { NodeUtil } from '../../ui/widgets/NodeUtil';
import type { WeekBoss } from './bossesOfWeek';

/** A boss of the week, grey unless the player fights it today. */
@RegisterClass('StarBossCard')
export class StarBossCard extends BaseItem<WeekBoss> {
  @field itemBg!: GameSprite;
  @field bossImg!: GameSprite;
  @field bossName!: Label;
  @field days!: Label;

  override onRefresh(): void {
    const { card, image, name, days, isGray } = this.data;
    this.itemBg.source = card;
    this.bossImg.source = image;
    this.bossName.string = name;
    this.days.string = days;
    NodeUtil.setGrey(this.node, isGray);
  }
}

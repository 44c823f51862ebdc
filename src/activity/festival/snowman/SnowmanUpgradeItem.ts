import { RegisterClass } from '../../../core/base/RegisterClass';
import { ResPath } from '../../../core/res/ResPath';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { toRecords } from '../../../ui/common/item/ItemGrid';
import type { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { GameSprite } from '../../../ui/widgets/GameSprite';
import type { SnowmanUpgrade } from './snowmen';

interface SnowmanUpgradeRow {
  upgrade: SnowmanUpgrade;
  index: number;
}

/** Two snowmen of a level become one of the next. */
@RegisterClass('SnowmanUpgradeItem')
export class SnowmanUpgradeItem extends BaseItem<SnowmanUpgradeRow> {
  @field before!: GameSprite;
  @field beforeLb!: Label;
  @field after!: GameSprite;
  @field afterLb!: Label;
  @field reward!: ItemIcon;
  /** Behind every second row. */
  @field ground!: Node;

  override onRefresh(): void {
    const { upgrade, index } = this.data;
    const [level, rewards] = upgrade;
    this.before.source = ResPath.extPath('snowman', `${level}.png`);
    this.beforeLb.string = `Lv.${level}`;
    this.after.source = ResPath.extPath('snowman', `${level + 1}.png`);
    this.afterLb.string = `Lv.${level + 1}`;
    [this.reward.data] = toRecords(rewards);
    this.ground.active = index % 2 === 1;
  }
}

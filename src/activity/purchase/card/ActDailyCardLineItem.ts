import type { Thing } from '../../../bag/item/ItemTable';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { GameLabel } from '../../../ui/widgets/GameLabel';
import type { GameSprite } from '../../../ui/widgets/GameSprite';

export interface CardLine {
  name: string;
  /** A thing, or a text. */
  gain: Thing | string;
}

/** Something that the card of `ActDailyCardPopup` brings. */
@RegisterClass('ActDailyCardLineItem')
export class ActDailyCardLineItem extends BaseItem<CardLine> {
  @field lineName!: GameLabel;
  @field itemName!: GameLabel;
  @field icon!: GameSprite;
  @field count!: GameLabel;

  override onRefresh(): void {
    const { name, gain } = this.data;
    const isText = typeof gain === 'string';
    const [kind, code, num] = isText ? [0, 0, 0] : gain;
    const thing = isText ? undefined : EntityFactory.Ins.create({ kind, code, num });
    this.lineName.string = name;
    this.itemName.string = thing?.name ?? '';
    this.icon.source = thing?.icon ?? '';
    this.icon.node.active = !isText;
    this.count.string = isText ? gain : `x${num}`;
  }
}

import { RegisterClass } from '../../../core/base/RegisterClass';
import { EntityType } from '../../../data/EntityType';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import type { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { BaseItem } from '../../../ui/list/BaseItem';
import { NodeUtil } from '../../../ui/widgets/NodeUtil';
import type { HeroSlot } from './heroSlots';

/** A place in a line-up: with its hero, covered or empty. */
@RegisterClass('HighPVPHeroItem')
export class HighPVPHeroItem extends BaseItem<HeroSlot> {
  @field icon!: ItemIcon;
  @field cover!: Node;

  override onRefresh(): void {
    const { hero, nodePos, scale, isHide = false, isGrey = false } = this.data;
    const isSeen = hero !== undefined && !isHide;
    this.node.setPosition(...nodePos);
    this.node.setScale(scale);
    this.icon.node.active = isSeen;
    this.icon.data = isSeen ? { kind: EntityType.Hero, code: hero.code, originData: hero } : undefined;
    this.cover.active = isHide;
    NodeUtil.setGrey(this.node, isGrey);
  }
}

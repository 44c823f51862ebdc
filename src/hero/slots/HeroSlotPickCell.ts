import { RegisterClass } from '../../core/base/RegisterClass';
import { EntityType } from '../../data/EntityType';
import { Color } from '../../engine/Color';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { BaseItem } from '../../ui/list/BaseItem';
import { NodeUtil } from '../../ui/widgets/NodeUtil';
import { HeroGrowthRule } from '../growth/HeroGrowthRule';
import { HeroModule } from '../HeroModule';
import type { SlotCandidate } from './HeroSlotPickView';

@RegisterClass('HeroSlotPickCell')
export class HeroSlotPickCell extends BaseItem<SlotCandidate> {
  @field icon!: ItemIcon;
  @field nameLabel!: Label;
  /** The hero stands in the team. */
  @field mark!: Node;

  override onRefresh(): void {
    const { uuid, pos = 0, gray = false } = this.data;
    const { code = 0 } = HeroModule.Ins.getHero(uuid) ?? {};
    this.icon.data = { kind: EntityType.Hero, code, uuid };
    this.nameLabel.string = HeroModule.Ins.heroName(code) ?? '';
    this.nameLabel.node.color = Color.fromHex(HeroGrowthRule.qualityColor(code));
    this.mark.active = pos > 0;
    NodeUtil.setGrey(this.node, gray);
  }
}

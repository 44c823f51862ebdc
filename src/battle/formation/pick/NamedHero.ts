import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { Color } from '../../../engine/Color';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import { HeroGrowthRule } from '../../../hero/growth/HeroGrowthRule';
import { HeroModule } from '../../../hero/HeroModule';
import type { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { heroEntry } from '../board/TeamPosItem';

/** One of the player's heroes, with its name below. */
@RegisterClass('NamedHero')
export class NamedHero extends BaseComponent {
  @field icon!: ItemIcon;
  @field label!: Label;

  /** Gives the name. */
  show(uuid: string): string {
    const hero = HeroModule.Ins.getHero(uuid);
    const name = HeroModule.Ins.heroName(hero?.code ?? 0) ?? '';
    this.icon.data = hero && heroEntry(hero);
    this.label.string = name + HeroGrowthRule.gradeText(hero?.sectionLevel ?? 0);
    this.label.node.color = Color.fromHex(HeroGrowthRule.qualityColor(hero?.code ?? 0));
    return name;
  }
}

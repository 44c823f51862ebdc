import { RegisterClass } from '../../core/base/RegisterClass';
import { EntityType } from '../../data/EntityType';
import { HeroJobInfo } from '../../data/HeroClass';
import { Color } from '../../engine/Color';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import { HeroGrowthRule } from '../growth/HeroGrowthRule';
import { HeroModule } from '../HeroModule';
import { shownClassOf } from '../model/heroClass';
import { canCompose, type HeroEntry } from './heroEntries';
import { hasHeroDot } from './heroNeeds';

const ENOUGH = Color.fromHex('#b8c551');
const TOO_FEW = Color.fromHex('#ff6b71');

/** A hero, or what the player has of one. */
@RegisterClass('HeroListCell')
export class HeroListCell extends BaseItem<HeroEntry> {
  @field icon!: ItemIcon;
  @field classIcon!: GameSprite;
  @field nameLabel!: Label;
  @field countLabel!: Label;
  @field teamMark!: Node;
  @field composeMark!: Node;
  @field redDot!: Node;

  override onRefresh(): void {
    const { hero, fragment } = this.data;
    this.teamMark.active = hero !== undefined && hero.pos > 0;
    this.redDot.active = hero !== undefined && hasHeroDot(hero);
    this.composeMark.active = fragment !== undefined && canCompose(fragment);
    this.countLabel.node.active = fragment !== undefined;
    this.classIcon.source = (hero && HeroJobInfo[shownClassOf(hero)]?.icon) ?? '';
    if (hero) {
      const { code, uuid } = hero;
      this.icon.data = { kind: EntityType.Hero, code, uuid, originData: hero };
      this.nameLabel.string = HeroModule.Ins.heroName(code) + HeroGrowthRule.gradeText(hero);
      this.nameLabel.node.color = Color.fromHex(HeroGrowthRule.qualityColor(hero));
    } else if (fragment) {
      this.icon.loader = fragment;
      this.nameLabel.string = fragment.name;
      this.nameLabel.node.color = Color.fromHex(EntityConfigUtil.qualityColor(fragment.quality));
      this.countLabel.string = `${fragment.hasNum}/${fragment.need}`;
      this.countLabel.node.color = canCompose(fragment) ? ENOUGH : TOO_FEW;
    }
  }
}

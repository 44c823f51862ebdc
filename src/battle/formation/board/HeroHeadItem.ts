import { RegisterClass } from '../../../core/base/RegisterClass';
import { EntityType } from '../../../data/EntityType';
import { HeroJobInfo } from '../../../data/HeroClass';
import { IconStyle } from '../../../data/IconStyle';
import { Color } from '../../../engine/Color';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { HeroGrowthRule } from '../../../hero/growth/HeroGrowthRule';
import type { HeroEntity } from '../../../hero/HeroEntity';
import { HeroTable } from '../../../hero/HeroTable';
import type { HeroSpine } from '../../../hero/model/HeroSpine';
import { shownClassOf } from '../../../hero/model/heroClass';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import type { Hero } from '../../../net/records/Hero';
import type { StarBar } from '../../../ui/common/item/StarBar';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { GameSprite } from '../../../ui/widgets/GameSprite';
import { NodeUtil } from '../../../ui/widgets/NodeUtil';

/** Who stands on a position: the record of a hero, or as much as is known of one. */
export interface TeamHero extends Pick<Hero, 'code' | 'level'>, Partial<Omit<Hero, 'code' | 'level'>> {
  /** Shown without its colours. */
  gray?: boolean;
}

/** One position of a team. */
@RegisterClass('HeroHeadItem')
export class HeroHeadItem extends BaseItem<{ hero?: TeamHero }> {
  /** Shown while nobody stands here. */
  @field base?: Node;
  @field content!: Node;
  @field model!: HeroSpine;
  @field levelLabel!: Label;
  @field classIcon!: GameSprite;
  @field nameLabel!: Label;
  @field stars!: StarBar;
  /** The hero looks to the other side, from the next time on that it is drawn. */
  @field flip = false;

  get hasHero(): boolean {
    return this.data?.hero !== undefined;
  }

  /** Until its data comes again. The hero goes on standing here. */
  hideHero(): void {
    NodeUtil.setNodeVisible(this.content, false);
  }

  /** A hero that the tables don't know yet leaves its position empty. */
  override onRefresh(): void {
    const { hero } = this.data;
    const isShown = hero !== undefined && HeroTable.get(hero.code) !== undefined;
    if (this.base) this.base.active = !isShown;
    this.content.active = isShown;
    NodeUtil.setNodeVisible(this.content, true);
    if (isShown) this.draw(hero);
  }

  private draw(hero: TeamHero): void {
    const entity = entityOf(hero);
    const { classIcon, model, nameLabel } = this;
    model.setModel(entity.spine);
    model.skeleton.isFlipX = this.flip;
    NodeUtil.setGrey(model.node, hero.gray === true);
    this.levelLabel.string = `Lv.${hero.level}`;
    nameLabel.string = entity.name + HeroGrowthRule.gradeText(hero.sectionLevel ?? 0);
    nameLabel.node.color = Color.fromHex(HeroGrowthRule.qualityColor(hero));
    classIcon.source = HeroJobInfo[shownClassOf(hero)]?.icon ?? '';
    classIcon.node.active = classIcon.source !== '';
    this.stars.data = entity.displayConfig(IconStyle.Normal).starData!;
  }
}

export const entityOf = (hero: TeamHero): HeroEntity =>
  EntityFactory.Ins.create({ kind: EntityType.Hero, code: hero.code, originData: hero }) as HeroEntity;

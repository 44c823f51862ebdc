import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { NumFormat } from '../../../core/text/NumFormat';
import { EntityType } from '../../../data/EntityType';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import type { HeroEntity } from '../../../hero/HeroEntity';
import { HeroModule } from '../../../hero/HeroModule';
import type { HeroSpine } from '../../../hero/model/HeroSpine';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import type { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { GameSprite } from '../../../ui/widgets/GameSprite';
import type { RankedHero } from './giftRank';

export interface GiftRankRow extends RankedHero {
  onGive(hero: HeroEntity): void;
}

/** A hero who may be given something: on the podium the whole figure, in the list the head and the place. */
@RegisterClass('ActGiftRankItem')
export class ActGiftRankItem extends BaseItem<GiftRankRow> {
  @field num_lb!: Label;
  @field nameLb!: Label;
  @field button!: ColorBtn;
  @field model?: HeroSpine;
  @field icon?: GameSprite;
  @field rankNo?: Label;

  /** Dressed as the player's own one. */
  private get hero(): HeroEntity {
    const hero = EntityFactory.Ins.createByType(EntityType.Hero, this.data.heroId) as HeroEntity;
    hero.displayModel = HeroModule.Ins.heroOfKind(hero.config.heroKind)?.dermaCode;
    return hero;
  }

  override onEnable(): void {
    super.onEnable();
    this.listen(this.button, TouchEventType.Click, () => this.data.onGive(this.hero));
  }

  override onRefresh(): void {
    const { hero } = this;
    const { num, rankNo } = this.data;
    this.nameLb.string = hero.name;
    this.num_lb.string = (this.model ? '数量:' : '') + NumFormat.formatNum(num);
    this.model?.setModel(hero.spine);
    if (this.icon) this.icon.source = hero.icon;
    if (this.rankNo) this.rankNo.string = String(rankNo);
  }
}

import { QualityNameColor } from '../../data/Quality';
import { Color } from '../../engine/Color';
import { HeroSuccessPopup } from '../../hero/obtain/HeroSuccessPopup';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { type CastThing, entityOf } from './castThing';

/** The same window for a treasure or a divine weapon: it stands in the place of the hero. */
export abstract class ThingSuccessPopup<Args extends { closeCb?(): void }> extends HeroSuccessPopup<Args> {
  /** The page behind shows the same thing in the same place. */
  override maskAlpha = 0.9;
  private readonly thing = this.c('thing', ItemIcon);

  protected showThing(thing: CastThing): void {
    const entity = entityOf(thing);
    this.thing.loader = entity;
    this.stars.node.active = false; // its picture has them
    this.heroName.string = entity.name;
    this.heroName.node.color = Color.fromHex(QualityNameColor[entity.quality] ?? '#ffffff');
  }

  protected override onClose(): void {
    this.args.closeCb?.();
  }
}

import { RegisterClass } from '../../core/base/RegisterClass';
import { EntityType } from '../../data/EntityType';
import { QualityNameColor } from '../../data/Quality';
import { Color } from '../../engine/Color';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { stopTweens, tween } from '../../engine/tween';
import type { HeroEntity } from '../../hero/HeroEntity';
import { HeroSlotModule } from '../../hero/slots/HeroSlotModule';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { Hero } from '../../net/records/Hero';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import type { RollNumberLabel } from '../../ui/widgets/RollNumberLabel';
import { hasGearDot } from '../heroGear';

export interface EquipHero {
  hero: Hero;
  selected: boolean;
}

const SLOT_LEVEL = Color.fromHex('#69EF9B');
const DIMMED = Color.fromHex('#8b8b8b');
/** Seconds. */
const FADE_TIME = 0.3;

/** A hero of the team, whose gear the window shows when it is selected. */
@RegisterClass('EquipHeroItem')
export class EquipHeroItem extends BaseItem<EquipHero> {
  @field frame!: GameSprite;
  @field icon!: GameSprite;
  @field nameLabel!: Label;
  @field level!: RollNumberLabel;
  @field mark!: Node;
  @field redDot!: Node;
  /** Whom the cell showed last: another hero has its look at once. */
  private shown = '';

  override onRefresh(): void {
    const { hero, selected } = this.data;
    const { code, uuid, level } = hero;
    const entity = EntityFactory.Ins.create({ kind: EntityType.Hero, code, uuid, originData: hero }) as HeroEntity;
    this.frame.source = entity.frameImage;
    this.icon.source = entity.icon;
    this.nameLabel.string = entity.name;
    this.nameLabel.node.color = Color.fromHex(QualityNameColor[entity.quality] ?? '#ffffff');
    if (uuid !== this.shown) this.level.clear();
    this.level.value = level;
    this.level.node.color = HeroSlotModule.Ins.isInSlot(uuid) ? SLOT_LEVEL : Color.WHITE;
    this.mark.active = selected;
    this.redDot.active = hasGearDot(uuid);
    this.light(selected, uuid !== this.shown);
    this.shown = uuid;
  }

  override onDisable(): void {
    super.onDisable();
    if (this.data) this.light(this.data.selected, true);
  }

  private light(isSelected: boolean, atOnce: boolean): void {
    const color = isSelected ? Color.WHITE : DIMMED;
    for (const { node } of [this.frame, this.icon]) {
      stopTweens(node);
      if (atOnce) node.color = color;
      else tween(node).to(FADE_TIME, { color }).start();
    }
  }
}

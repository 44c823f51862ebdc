import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import { Quality } from '../../data/Quality';
import { field } from '../../engine/fields';
import { stopTweens, tween } from '../../engine/tween';
import type { ItemEntity } from '../../net/entity/ItemEntity';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import type { SpinePlayer } from '../../ui/widgets/SpinePlayer';

/** Seconds in which it appears. */
const FADE = 0.3;

/** Of the light from which a weapon comes, by its quality. All others come from a golden one. */
const tones: Readonly<Record<number, string>> = {
  [Quality.Blue]: 'blue',
  [Quality.Purple]: 'purple',
  [Quality.Orange]: 'orange',
  [Quality.Red]: 'red',
};

export interface RevealedWeapon {
  entity: ItemEntity;
  /** Seconds. */
  delay: number;
}

/** A divine weapon that appears out of a light. */
@RegisterClass('CanyonMagicalItem')
export class CanyonMagicalItem extends BaseComponent {
  @field icon!: ItemIcon;
  @field light!: SpinePlayer;

  set data({ entity, delay }: RevealedWeapon) {
    this.stop();
    this.icon.loader = entity;
    this.icon.node.opacity = 0;
    this.light.source = ResPath.effectPath(`weapon_burst_${tones[entity.quality] ?? 'gold'}`);
    this.scheduleOnce(this.reveal, delay);
  }

  /** Without waiting for its light. */
  skipReveal(): void {
    this.stop();
    this.icon.node.opacity = 255;
  }

  override onDisable(): void {
    super.onDisable();
    this.stop();
  }

  private readonly reveal = (): void => {
    this.light.node.active = true;
    this.light.playOnce('idle', () => {
      this.light.node.active = false;
      tween(this.icon.node).to(FADE, { opacity: 255 }).start();
    });
  };

  private stop(): void {
    this.unschedule(this.reveal);
    stopTweens(this.icon.node);
    this.light.setCompletionListener(undefined);
    this.light.node.active = false;
  }
}

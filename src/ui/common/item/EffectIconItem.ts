import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import type { EntityRecord } from '../../../net/entity/ItemEntity';
import { BaseItem } from '../../list/BaseItem';
import type { SpinePlayer } from '../../widgets/SpinePlayer';

export interface EffectIconData {
  /** Pictures by their paths. */
  icon?: string;
  /** Lies over the icon while it is `chosen`. */
  choseSource?: string;
  chosen?: boolean;
  text?: string;
  /** For an `ItemIcon` in the cell. */
  vo?: EntityRecord;
  setGrey?: boolean;
  setMaterialSwitch?: boolean;
  /** A skeleton that plays the animation of its own name. */
  effect?: string;
  lock?: boolean;
}

const EFFECT_SCALE = 0.8;

/** An icon in a list. Its prefab binds the parts that it has to the methods below. */
@RegisterClass('EffectIconItem')
export class EffectIconItem extends BaseItem<EffectIconData> {
  /** Goes while the icon is locked. */
  @field effect?: SpinePlayer;
  @field lockNode?: Node;

  icon() {
    return { source: this.data.icon };
  }

  frame() {
    return { source: this.data.choseSource, active: this.data.chosen ?? false };
  }

  text() {
    return { string: this.data.text ?? '' };
  }

  vo() {
    return { data: this.data.vo };
  }

  grey() {
    return { setGrey: this.data.setGrey };
  }

  materialSwitch() {
    return { setMaterialSwitch: this.data.setMaterialSwitch };
  }

  override onRefresh(): void {
    const { lock = false } = this.data;
    if (this.effect) {
      this.effect.node.active = !lock;
      this.playEffect(this.effect);
    }
    if (this.lockNode) this.lockNode.active = lock;
  }

  private playEffect(player: SpinePlayer): void {
    const { effect = '' } = this.data;
    player.source = effect;
    player.enabled = effect !== '';
    if (!effect) return;
    player.node.setScale(EFFECT_SCALE);
    player.play(effect.slice(effect.lastIndexOf('/') + 1), true);
  }
}

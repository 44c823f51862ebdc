import type { IconStyle } from '../../data/IconStyle';
import type { ItemDisplayConfig } from './ItemDisplayConfig';
import { ItemEntity } from './ItemEntity';

/** Something of which a player never has more than one, such as a title. */
export abstract class UniqueEntity extends ItemEntity {
  protected abstract get isOwned(): boolean;

  override get hasNum(): number {
    return this.isOwned ? 1 : this.num;
  }

  override displayConfig(style: IconStyle): ItemDisplayConfig {
    return Object.assign(super.displayConfig(style), { num: this.hasNum });
  }

  override showLack(): void {}
  override showTip(): void {}
}

import type { PoolObject } from '../../core/pool/ObjectPool';
import type { SEntity } from '../records/SEntity';
import { EntityValue } from './EntityValue';

/**
 * One thing that the server gave or took, on its way into the player's stores. Each kind has its own class:
 *
 *     @RewardDecorator(EntityType.HeroSkin)
 *     @RegisterClass('HeroSkinRewardParser')
 *     export class HeroSkinRewardParser extends EntityHolder<HeroSkin, UuidNum> {
 *       override parseReward(skin: HeroSkin) {
 *         this.rewardEntry = skin;
 *         return (this.entity = new EntityValue(EntityType.HeroSkin, skin.code, 1));
 *       }
 *       override applyAll() {
 *         if (this.rewardEntry) HeroSkinModule.Ins.addSkin(this.rewardEntry);
 *       }
 *       …
 *     }
 */
export abstract class EntityHolder<Reward = SEntity, Cost = Reward> implements PoolObject {
  /** What is shown of it. */
  entity?: EntityValue;
  protected rewardEntry?: Reward;
  protected costEntry?: Cost;
  /** When the answer came, as `Totals` counts. */
  arrival = 0;

  /** The server's record of what was gained. */
  get record(): Reward | undefined {
    return this.rewardEntry;
  }

  /** Gives nothing for a record that names no thing; then the holder is dropped. */
  parseReward(entry: Reward): EntityValue | undefined {
    this.rewardEntry = entry;
    return (this.entity = EntityValue.of(entry as SEntity));
  }

  /** Without an entity the cost is still taken. */
  parseCost(entry: Cost): EntityValue | undefined {
    this.costEntry = entry;
    return (this.entity = EntityValue.of(entry as SEntity));
  }

  /** Credits what was gained. */
  applyAll(): void {}
  /** Takes away what was paid. */
  applyCost(): void {}

  impl(): void {}

  recover(): void {
    this.entity = undefined;
    this.rewardEntry = undefined;
    this.costEntry = undefined;
  }
}

export type AnyHolder = EntityHolder<unknown, unknown>;

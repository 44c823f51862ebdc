import type { PoolObject } from '../../core/pool/ObjectPool';
import type { SEntity } from '../records/SEntity';
import { EntityValue } from './EntityValue';

/**
 * One thing that the server gave or took, on its way into the player's stores. Each kind has its own class, which says
 * what it is and where it belongs:
 *
 *     @RewardDecorator(EntityType.HeadFrame)
 *     @RegisterClass('FrameRewardHandler')
 *     export class FrameRewardHandler extends EntityHolder<HeadFrame> {
 *       protected override gained({ frameId }: HeadFrame) {
 *         return new EntityValue(EntityType.HeadFrame, frameId, 1);
 *       }
 *
 *       protected override add(frame: HeadFrame) {
 *         HeadFrameModule.Ins.addFrame(frame);
 *       }
 *     }
 */
export abstract class EntityHolder<Reward = SEntity, Cost = Reward> implements PoolObject {
  /** What is shown of it. */
  entity?: EntityValue;
  private rewardEntry?: Reward;
  private costEntry?: Cost;
  /** When the answer came, as `Totals` counts. */
  arrival = 0;

  /** The server's record of what was gained. */
  get record(): Reward | undefined {
    return this.rewardEntry;
  }

  /** Gives nothing for a record that names no thing; then the holder is dropped. */
  parseReward(entry: Reward): EntityValue | undefined {
    this.rewardEntry = entry;
    return (this.entity = this.gained(entry));
  }

  /** Without an entity the cost is still taken. */
  parseCost(entry: Cost): EntityValue | undefined {
    this.costEntry = entry;
    return (this.entity = this.paid(entry));
  }

  /** Credits what was gained. */
  applyAll(): void {
    if (this.rewardEntry) this.add(this.rewardEntry);
  }

  /** Takes away what was paid. */
  applyCost(): void {
    if (this.costEntry) this.take(this.costEntry);
  }

  protected gained(entry: Reward): EntityValue | undefined {
    return EntityValue.of(entry as SEntity);
  }

  protected paid(entry: Cost): EntityValue | undefined {
    return EntityValue.of(entry as SEntity);
  }

  protected add(_entry: Reward): void {}
  protected take(_entry: Cost): void {}

  impl(): void {}

  recover(): void {
    this.entity = undefined;
    this.rewardEntry = undefined;
    this.costEntry = undefined;
  }
}

export type AnyHolder = EntityHolder<unknown, unknown>;

import type { ByteReader } from '../../core/codec/ByteReader';
import { Logger } from '../../core/log/Logger';
import { EntityFactory } from './EntityFactory';
import { RewardList, readEntries } from './RewardList';

export class CostEntityList extends RewardList {
  /** Nothing for an empty or damaged text. */
  static parse(text: string | null | undefined): CostEntityList | undefined {
    return EntityFactory.Ins.createCostList(readEntries(text));
  }

  /** The same for one that ends too early. */
  static fromReader(reader: ByteReader): CostEntityList | undefined {
    try {
      return CostEntityList.parse(reader.readString());
    } catch (error) {
      Logger.error("A cost can't be read", error);
      return undefined;
    }
  }

  /** Whether the player can pay. On request he is told what he lacks first. */
  checkCost(showTip = false): boolean {
    for (const entity of this.entites) {
      if (entity.hasNum >= entity.num) continue;
      if (showTip) entity.showLack();
      return false;
    }
    return true;
  }
}

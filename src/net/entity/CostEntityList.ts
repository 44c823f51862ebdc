import type { ByteReader } from '../../core/codec/ByteReader';
import { EntityFactory } from './EntityFactory';
import { RewardList, readEntries } from './RewardList';

export class CostEntityList extends RewardList {
  /** Nothing for an empty or damaged text. */
  static parse(text: string | null | undefined): CostEntityList | undefined {
    return EntityFactory.Ins.createCostList(readEntries(text));
  }

  static fromReader(reader: ByteReader): CostEntityList | undefined {
    return CostEntityList.parse(reader.readString());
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

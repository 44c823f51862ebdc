import { EntityFactory } from './EntityFactory';
import { RewardList, readEntries } from './RewardList';

export class RewardEntityList extends RewardList {
  /** Nothing for an empty or damaged text. */
  static parse(text: string | null | undefined): RewardEntityList | undefined {
    return EntityFactory.Ins.createRewardList(readEntries(text));
  }

  /** Another list of the same entities. */
  clone(): RewardEntityList {
    const copy = new RewardEntityList();
    copy.entites.addAll(this.entites);
    return copy;
  }
}

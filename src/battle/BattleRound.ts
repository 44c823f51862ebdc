import { List } from '../core/collections/List';
import type { ResultRecord, RoundRecord } from '../net/records/BattleData';
import { BattleRes } from './BattleRes';

/** Results in one part of a round at most, and parts of a round: so later results have larger numbers. */
const PART_SIZE = 10_000;
const MOST_PARTS = 100;

/** A round as it is played, or a part of one. Absent lists are empty ones. */
export class BattleRound {
  readonly round: number;
  /** Its place among the parts of the round. */
  readonly index: number;
  /** Results in the whole round. */
  readonly resNum: number;
  readonly startResults?: List<BattleRes>;
  readonly actionResults?: List<BattleRes>;
  readonly endResults?: List<BattleRes>;

  constructor(record: RoundRecord, uuid: string) {
    this.round = record.round;
    this.index = record.index;
    this.resNum = record.resNum;
    let id = PART_SIZE * (MOST_PARTS * this.round + this.index);
    const results = (records: readonly ResultRecord[] | undefined) =>
      records?.length ? new List(...records.map(each => new BattleRes(each, ++id, uuid))) : undefined;
    this.startResults = results(record.startResults);
    this.actionResults = results(record.actionResults);
    this.endResults = results(record.endResults);
  }
}

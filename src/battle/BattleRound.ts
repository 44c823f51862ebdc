import { List } from '../core/collections/List';
import type { ResultRecord, RoundRecord } from '../net/records/BattleData';
import { BattleRes } from './BattleRes';

/** Results in one round at most, so that each has its own number in the battle. */
const ROUND_SIZE = 10000;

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
    let id = ROUND_SIZE * this.round;
    const results = (records: readonly ResultRecord[] | undefined) =>
      records?.length ? new List(...records.map(each => new BattleRes(each, ++id, uuid))) : undefined;
    this.startResults = results(record.startResults);
    this.actionResults = results(record.actionResults);
    this.endResults = results(record.endResults);
  }
}

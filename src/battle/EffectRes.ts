import type { Buff, BuffValue, ResultRecord } from '../net/records/BattleData';

/** What happened to one unit, and how it is afterwards. */
export class EffectRes {
  readonly entityId: number;
  /** Bits by `HitOutcome`. */
  status: number;
  /** Change of life, below 0 for damage. */
  value: number;
  life: number;
  anger: number;
  /** All shields together. */
  shield: number;
  // absent when there are none
  buffAdd?: Buff[];
  /** Their `xId`s. */
  buffDel?: number[];
  buffValues?: BuffValue[];

  constructor(record: ResultRecord | EffectRes) {
    this.entityId = record.entityId;
    this.status = record.status;
    // a server may send more than a number holds exactly
    this.value = Number(record.value);
    this.life = Number(record.life);
    this.anger = Number(record.anger);
    this.shield = Number(record.shield);
    this.buffAdd = filled(record.buffAdd);
    this.buffDel = filled(record.buffDel);
    this.buffValues = filled(record.buffValues);
  }

  clone(): EffectRes {
    return new EffectRes(this);
  }

  toString(): string {
    const { value, life, anger, shield, status } = this;
    return `${value}点变化，生命${life}，怒气${anger}，护盾${shield}，状态${status}`;
  }
}

const filled = <T>(list: T[] | undefined) => (list?.length ? list : undefined);

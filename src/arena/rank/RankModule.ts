import { BaseManager } from '../../core/base/BaseManager';
import { RegisterClass } from '../../core/base/RegisterClass';
import { RegisterManager } from '../../core/base/RegisterManager';
import { single } from '../../core/base/single';
import { RankSubType, type RankType } from '../../data/RankType';
import { drivers } from '../../engine/drivers';
import type { RankEntry } from '../../net/records/RankEntry';
import type { RankAnswer } from '../../ui/common/rank/RankBoardEntry';
import { RankBoardConfig } from './RankBoardConfig';
import { RankModuleEventType } from './RankModuleEventType';
import type { RankListR } from './RankMsg';
import { RankProxy } from './RankProxy';

interface RankRequest {
  rankType: RankType;
  rankSubType?: number;
}

/** What comes back with the answer. Without the time of sending, nobody can tell how old the list is. */
export type RankRequestArgs = [request: RankRequest, sentAt?: number, onAnswer?: (answer: RankAnswer) => void];

interface RankCacheEntry extends RankAnswer {
  ranks: readonly RankEntry[];
  /** When it was asked for, in seconds. */
  dt?: number;
}

/** Far above every `RankType`. */
const SUB_TYPE = 10_000;
/** Seconds that a list stays good, unless whoever asks says otherwise. */
const MAX_AGE = 60;

/**
 * All rankings that the player has looked at. A feature whose own data makes one of them stale drops it with `takeRank`.
 * It announces `RankModuleEventType`.
 */
@RegisterManager
@RegisterClass('RankModule')
export class RankModule extends BaseManager {
  static get Ins() {
    return single(RankModule);
  }

  private readonly cache = new Map<number, RankCacheEntry>();

  override onLogout(): void {
    this.cache.clear();
  }

  /** For who has just moved in all rankings of a board. */
  forgetBoard(boardKey: string): void {
    for (const { rankType = 0, rankSubType } of RankBoardConfig[boardKey] ?? []) this.takeRank(rankType, rankSubType);
  }

  /** What is known, however old. It asks nobody. */
  getRank(rankType: RankType, rankSubType: number = RankSubType.Zero): RankCacheEntry | undefined {
    return this.cache.get(keyOf({ rankType, rankSubType }));
  }

  /** The same, and forgets it: the next request goes to the server. */
  takeRank(rankType: RankType, rankSubType: number = RankSubType.Zero): RankCacheEntry | undefined {
    const entry = this.getRank(rankType, rankSubType);
    this.cache.delete(keyOf({ rankType, rankSubType }));
    return entry;
  }

  /**
   * Answers at once from what was asked for less than `maxAge` seconds ago, else when the server has answered. A refusal
   * has an `err` and no `ranks`; without a connection nothing comes.
   */
  requestRank(
    rankType: RankType,
    rankSubType: number = RankSubType.Zero,
    maxAge = MAX_AGE,
    onAnswer?: (answer: RankAnswer) => void,
  ): void {
    const now = Math.floor(drivers.clock.now() / 1000);
    const known = this.getRank(rankType, rankSubType);
    if (known?.dt !== undefined && known.dt + maxAge > now) {
      onAnswer?.(known);
      return;
    }
    const request = { rankType, rankSubType };
    RankProxy.Ins.request(request, [request, now, onAnswer]);
  }

  onRankReply(answer: RankListR, [request, dt, onAnswer]: Partial<RankRequestArgs>): void {
    if (!request) return; // it comes so late that nobody waits for it any more
    const { err, selfEntry, ranks = [], refreshDt } = answer;
    if (!err) this.cache.set(keyOf(request), { selfEntry, ranks, refreshDt, dt });
    onAnswer?.(answer);
    this.emit(RankModuleEventType.RankListArrived, request, answer);
  }
}

const keyOf = ({ rankType, rankSubType = 0 }: RankRequest) => rankType + SUB_TYPE * rankSubType;

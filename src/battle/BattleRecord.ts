import { BattleCamp, type BattleResult } from '../data/BattleEnum';
import type { BattleType } from '../data/BattleType';
import { drivers } from '../engine/drivers';
import type { BattleTeam, EntityResult, RoundRecord } from '../net/records/BattleData';
import type { SEntity } from '../net/records/SEntity';
import type { SReward } from '../net/records/SReward';
import type { NewBattle } from './BattleMsg';
import { BattleRound } from './BattleRound';
import type { BattleUnitInfo } from './BattleUnitInfo';
import { AiMode, FieldMode } from './BattleViewEnum';
import { roundLimit } from './roundLimit';

/** A battle: who fought, what they did round by round, and how it ended. Statistics need only some of its fields. */
export class BattleRecord {
  readonly uuid: string;
  readonly battleType: BattleType;
  battleResult: BattleResult;
  readonly reward?: SReward;
  teams: BattleTeam[];
  readonly groupId: string;
  readonly damage: number;
  readonly stars: number;
  readonly entityResults?: EntityResult[];
  readonly normalRewards?: SEntity[];
  readonly extraRewards?: SEntity[];
  /** The enemies ran away: there is nothing to see. */
  readonly escaped: boolean;
  readonly isValid = true;
  readonly isReplay: boolean;
  /** See `BattleModule.getStartArgs`. */
  argsId?: number;
  /** In their order, as far as they have arrived. */
  readonly rounds: BattleRound[] = [];
  /** At least as many as have arrived. */
  totalRounds: number;

  /** The player who looks on, and stands on the left. */
  ownerRoleId: number | bigint = 0;
  // A mode that has its battles computed here sets these before they begin.
  aiMode = AiMode.NONE;
  fieldMode = FieldMode.Normal;
  maxRound = roundLimit();
  extraUnits: BattleUnitInfo[] = [];

  /** Of a battle that was computed here: the lives at its end, by the units' ids. */
  readonly endLives = new Map<number, number>();
  /** It has been shown to its end: now its result, or its mode, closes it. */
  hasEnded = false;
  private rewardShown = false;

  constructor(source: Partial<NewBattle>) {
    const { battleData } = source;
    this.uuid = battleData?.uuid || `escaped${drivers.clock.now()}`;
    this.battleType = source.battleType ?? 0;
    this.battleResult = source.battleResult ?? 0;
    this.reward = source.reward;
    this.teams = source.teams ?? [];
    for (const team of this.teams) team.units ??= [];
    this.groupId = source.groupId ?? '';
    this.damage = source.damage ?? 0;
    this.stars = source.stars ?? 0;
    this.entityResults = source.entityResults;
    this.normalRewards = source.normalRewards;
    this.extraRewards = source.extraRewards;
    this.escaped = source.escaped ?? false;
    this.isReplay = battleData?.isReplay ?? false;
    this.argsId = source.argsId;
    this.totalRounds = battleData?.totalRounds ?? 0;
    this.addRounds(battleData?.rounds);
  }

  /** They may arrive in any order, and a round in several parts. */
  addRounds(records: readonly RoundRecord[] = []): void {
    for (const record of records) this.rounds.push(new BattleRound(record, this.uuid));
    this.rounds.sort((a, b) => a.round - b.round || a.index - b.index);
    this.totalRounds = Math.max(this.totalRounds, this.rounds.length);
  }

  /** The defenders then stand on the left. */
  get isViewerSecond(): boolean {
    return this.teams.some(
      ({ camp, roleInfo }) => camp === BattleCamp.Defender && roleInfo?.roleId === this.ownerRoleId,
    );
  }

  markRewardShown(): void {
    this.rewardShown = true;
  }

  isRewardShown(): boolean {
    return this.rewardShown;
  }
}

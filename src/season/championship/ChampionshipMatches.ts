import { BattleProxy } from '../../battle/BattleProxy';
import type { PlayerBrief } from '../../net/records/PlayerBrief';
import { RoleModule } from '../../player/RoleModule';
import { HighPVPStageType } from './championshipClock';
import type { HighPVPModule } from './HighPVPModule';
import { HighPVPModuleEventType } from './HighPVPModuleEventType';
import type { RecordsAnswer, ScheduleAnswer, StageMatches, TeamResult } from './HighPVPMsg';
import { HighPVPProxy } from './HighPVPProxy';
import { KeptAnswer } from './KeptAnswer';

/** The matches that a player has in a stage: see `buildMatchRows`. */
export interface RecordsEntry {
  roleId: number;
  stage: HighPVPStageType;
  answer: RecordsAnswer;
}

/** Seconds for which the player's own matches hold, and those of others while the groups play. */
const OWN = 10;
const IN_GROUPS = 60;

/** Who plays whom, and how it ended. */
export class ChampionshipMatches {
  private readonly records = new Map<string, KeptAnswer<RecordsEntry>>();
  private schedule?: KeptAnswer<ScheduleAnswer>;
  private watched?: TeamResult;

  constructor(private readonly championship: HighPVPModule) {}

  clear(): void {
    this.records.clear();
    this.schedule = undefined;
    this.watched = undefined;
  }

  // ---------------------------------------------------------------- of one player

  /** What is known already; else it comes with `RecordsChanged`. `force` asks again in any case. */
  getRecords(roleId: number, stage: HighPVPStageType, force = false): RecordsEntry | undefined {
    const kept = this.records.get(`${roleId} ${stage}`);
    if (kept?.isFresh && !force) return kept.answer;
    HighPVPProxy.Ins.getRecords({ roleId, stage });
    return undefined;
  }

  onRecords(entry: RecordsEntry): void {
    const { roleId, stage, answer } = entry;
    const isOwn = String(roleId) === String(RoleModule.Ins.info?.roleId);
    const seconds = isOwn ? OWN : stage === HighPVPStageType.Group ? IN_GROUPS : undefined;
    // Pairs that aren't drawn yet are asked for again.
    if (answer.stages) this.records.set(`${roleId} ${stage}`, new KeptAnswer(entry, seconds));
    this.championship.emit(HighPVPModuleEventType.RecordsChanged, entry);
  }

  // ---------------------------------------------------------------- of the whole knockout

  /** It comes with `ScheduleChanged`, at once if it is known. */
  requestSchedule(): void {
    if (this.schedule?.isFresh) this.championship.emit(HighPVPModuleEventType.ScheduleChanged);
    else HighPVPProxy.Ins.getSchedule();
  }

  onSchedule(answer: ScheduleAnswer): void {
    if (answer.schedules) this.schedule = new KeptAnswer(answer);
    this.championship.emit(HighPVPModuleEventType.ScheduleChanged);
  }

  scheduleStages(): readonly StageMatches[] | undefined {
    return this.schedule?.answer.schedules?.[0]?.stages;
  }

  schedulePlayer(roleId: number): PlayerBrief | undefined {
    return this.schedule?.answer.players?.find(player => String(player.roleId) === String(roleId));
  }

  // ---------------------------------------------------------------- replays

  watchRecord(result: TeamResult): void {
    this.watched = result;
    BattleProxy.Ins.watchReplay({ uuids: [result.battleUuid] });
  }

  /** What is being watched, or was last. */
  watchingRecord(): TeamResult | undefined {
    return this.watched;
  }
}

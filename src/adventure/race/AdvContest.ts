import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { toast } from '../../core/open/toast';
import { UserCacheMgr } from '../../core/storage/UserCacheMgr';
import { TimeMgr } from '../../core/time/TimeMgr';
import { TimerMgr } from '../../core/time/TimerMgr';
import { FeatureId } from '../../data/FeatureId';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { UIMgr } from '../../ui/view/UIMgr';
import type { AdvBattle } from './AdvBattle';
import { AdvPhase, AdvScheduleKind, getPhase, getScheduleTime } from './advSchedule';

/** Seconds after the beginning of the challenge in which the server gets ready. */
const START_DELAY = 3;
/** Seconds in which opponents are looked for. */
const MATCH_TIME = 5;

/** On the player's device. */
const BARRED_KEY = 'adv_barred';

interface Barred {
  /** When this week's challenge ends, zoned. */
  expireMs: number;
  barred: boolean;
}

/** The player's way through this week's contest, from the enrolment to the end of the challenge. */
export class AdvContest {
  isEnrolled = false;
  private isFighting = false;
  private matchTimer = 0;

  constructor(private readonly battle: AdvBattle) {}

  /** As players see it: who joins late is matched first. */
  get displayPhase(): AdvPhase {
    return this.matchTimer ? AdvPhase.Matching : getPhase();
  }

  /** Each second. The server's clock decides, because that of the game stands still while nobody sees it. */
  tick(): void {
    const isChallenge = getPhase() === AdvPhase.Challenging;
    if (this.isFighting && !isChallenge) this.end();
    const start = (getScheduleTime(AdvScheduleKind.ChallengeStart) ?? 0) + START_DELAY;
    if (isChallenge && !this.isFighting && TimeMgr.Ins.serverTime(false) >= start) this.begin();
  }

  stop(): void {
    this.stopMatching();
    this.isEnrolled = false;
    this.isFighting = false;
  }

  // ---------------------------------------------------------------- joining

  /** Who comes during the challenge sees for a moment that opponents are looked for. */
  match(): void {
    this.stopMatching();
    this.matchTimer = TimerMgr.Ins.once(MATCH_TIME, () => {
      this.matchTimer = 0;
      if (!this.isEnrolled) return;
      toast.show('匹配成功');
      this.begin();
    });
  }

  stopMatching(): void {
    TimerMgr.Ins.remove(this.matchTimer);
    this.matchTimer = 0;
  }

  // ---------------------------------------------------------------- the challenge

  /** Unless the battles go on already. */
  begin(): void {
    if (!this.isEnrolled || this.isBarred || this.matchTimer || getPhase() !== AdvPhase.Challenging) return;
    this.isFighting = true;
    this.battle.begin();
  }

  private end(): void {
    this.isFighting = false;
    this.leaveField();
    this.battle.end();
  }

  /** From the battles back to the lobby. */
  private leaveField(): void {
    if (!UIMgr.Ins.isOpen('WaveChallengeView')) return;
    UIMgr.Ins.closeWindows();
    MainStateMgr.Ins.openOnTab(FeatureId.ChallengeTab, 'AdvRaceView', undefined, ViewLayerType.Screen);
  }

  // ---------------------------------------------------------------- who can't take part

  get isBarred(): boolean {
    const { expireMs, barred } = UserCacheMgr.Ins.getData<Barred>(BARRED_KEY) ?? { expireMs: 0, barred: false };
    if (expireMs && expireMs < 1000 * TimeMgr.Ins.serverTime(false)) UserCacheMgr.Ins.removeData(BARRED_KEY);
    else return barred;
    return false;
  }

  /** Until the end of this week's challenge. */
  bar(): void {
    const end = getScheduleTime(AdvScheduleKind.ChallengeEnd) ?? 0;
    UserCacheMgr.Ins.setData(BARRED_KEY, { expireMs: 1000 * end, barred: true } satisfies Barred);
    this.leaveField();
  }
}

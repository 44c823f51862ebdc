import { BagModule } from '../bag/BagModule';
import { toast } from '../core/open/toast';
import { TimeMgr } from '../core/time/TimeMgr';
import { TimerMgr } from '../core/time/TimerMgr';
import { NetSession } from '../net/session/NetSession';
import { CatchOutcome, FishingCatchState } from './FishingEnum';
import type { FishingModule } from './FishingModule';
import { FishingModuleEventType } from './FishingModuleEventType';
import { type CastAnswer, FishingMsg } from './FishingMsg';
import { FishingProxy } from './FishingProxy';
import { SpiritTable } from './fishingTables';

/** Seconds: longer than any answer takes. */
const ANSWER = 10;
/** The player sees how it has ended before anything else happens. */
const RESULT = 1;
/** The server knows more than we do. */
const DATA_CHANGED = 10004;

/** A catch, from the cast until the player has seen what has come of it. */
export class CatchRun {
  /** What the server says has come of it. */
  result?: CastAnswer;
  private isShown = false;
  /** Server seconds. */
  private endTime = 0;
  private biteSeconds = 0;
  private timer = 0;

  constructor(private readonly fishing: FishingModule) {}

  /** From the cast on. */
  get isUnderWay(): boolean {
    return this.result !== undefined || this.endTime >= TimeMgr.Ins.serverTime();
  }

  /** When something bites, in server seconds. */
  get biteTime(): number {
    return this.endTime - this.biteSeconds;
  }

  // ---------------------------------------------------------------- the cast

  cast(): void {
    const { info, freeBait } = this.fishing;
    if (!info) return;
    if (info.power <= 0) this.giveUp('魂力不足');
    else if (info.bait !== freeBait && !BagModule.Ins.itemCount(info.bait)) this.giveUp('魂饵已用完');
    else {
      this.endTime = TimeMgr.Ins.serverTime() + ANSWER;
      FishingProxy.Ins.fish();
    }
  }

  private giveUp(reason: string): void {
    toast.show(reason);
    this.fishing.autoFishing = false;
  }

  onAnswer(answer: CastAnswer): void {
    const { err, info, entry } = answer;
    if (err) this.onRefused(err);
    else if (info) {
      if (entry) this.fishing.handbook.setEntry(entry);
      this.fishing.setPower(info.power, info.lastPowerTime);
      this.begin(answer);
    }
  }

  private onRefused(err: number): void {
    NetSession.Ins.onServerError(FishingMsg.id, FishingMsg.commands.fishing.in.cmd, err);
    if (!this.result) this.endTime = 0;
    if (err !== DATA_CHANGED) return;
    if (this.result) this.finish();
    else this.fishing.catchUp();
  }

  // ---------------------------------------------------------------- what the player sees

  private begin(answer: CastAnswer): void {
    const { wait, bite } = phasesOf(answer);
    this.result = answer;
    this.isShown = false;
    this.biteSeconds = bite;
    this.endTime = TimeMgr.Ins.serverTime() + wait + bite;
    this.later(wait + bite, () => this.show());
    this.announce(FishingCatchState.Start);
  }

  private show(): void {
    this.isShown = true;
    this.later(RESULT, () => this.finish());
    this.takeRecord();
    this.announce(FishingCatchState.Result);
  }

  /** It is as old as the cast: whatever else has changed since is right as it is. */
  private takeRecord(): void {
    const { masterLevel: level = 0, masterExp: exp = 0 } = this.fishing.info ?? {};
    const { fish, castCount, masterLevel, masterExp } = this.result!.info!;
    const isFurther = masterLevel > level || (masterLevel === level && masterExp > exp);
    this.fishing.updateInfo({ fish, castCount, ...(isFurther && { masterLevel, masterExp }) });
  }

  /** At once, however far it is. */
  private finish(): void {
    if (!this.isShown) this.show();
    const { outcome } = this.result!;
    this.reset();
    this.fishing.onCatchOver(outcome === CatchOutcome.Success);
  }

  reset(): void {
    TimerMgr.Ins.remove(this.timer);
    this.result = undefined;
    this.endTime = this.biteSeconds = 0;
    this.announce(FishingCatchState.Normal);
  }

  private later(seconds: number, run: () => void): void {
    TimerMgr.Ins.remove(this.timer);
    this.timer = TimerMgr.Ins.once(seconds, run);
  }

  private announce(state: FishingCatchState): void {
    this.fishing.emit(FishingModuleEventType.CatchStateChanged, state);
  }
}

/** Seconds. The better the spirit, the sooner it bites, and the longer it fights. */
export function phasesOf({ outcome, time, info }: CastAnswer): { wait: number; bite: number } {
  if (outcome !== CatchOutcome.Success) return { wait: (time * 3) / 4, bite: (time * 3) / 16 };
  const { quality = 0 } = SpiritTable.get(info?.fish?.code ?? 0) ?? {};
  return { wait: time * (1 - quality / 10), bite: (time * quality) / 10 };
}

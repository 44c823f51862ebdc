import type { ActRequest } from '../../activity/ActActions';
import { ActModule } from '../../activity/ActModule';
import { ActModuleEventType } from '../../activity/ActModuleEventType';
import { ActProxy } from '../../activity/ActProxy';
import { BaseManager } from '../../core/base/BaseManager';
import { RegisterClass } from '../../core/base/RegisterClass';
import { RegisterManager } from '../../core/base/RegisterManager';
import { single } from '../../core/base/single';
import { NetSession } from '../../net/session/NetSession';
import type { ScoreGame } from './ScoreGame';
import type { ScoreData } from './scoreData';
import { Unanswered } from './Unanswered';

/** One game in an activity. When it is over, the server hears of it. */
export interface Round extends ActRequest {
  window: ScoreGame;
  /** When it is over. */
  score?: number;
  /** Plays that were left then, this one included; nothing where they aren't limited. */
  plays?: number;
  /**
   * It may have counted, though no answer has come. It hasn't gone out without a connection, nor while an earlier game with
   * the same score waits for its answer.
   */
  isSent?: boolean;
}

/** Games in activities that are over and have not counted yet. */
@RegisterManager
@RegisterClass('ScoreModule')
export class ScoreModule extends BaseManager {
  static get Ins() {
    return single(ScoreModule);
  }

  private readonly unanswered = new Unanswered<Round>(round => {
    const { code, jsonArgs } = round;
    ActProxy.Ins.sendActionNotifyFirst({ code, jsonArgs }, [round]);
    round.isSent ||= NetSession.Ins.awaitsAnswerFor(round);
  });

  override onLogin(): void {
    this.listen(ActModule.Ins, ActModuleEventType.DataUpdated, (_, [id]: [number]) => this.onData(id));
  }

  override onLogout(): void {
    this.unanswered.clear();
  }

  /** All plays are there again: what was sent before is taken for counted, so that nothing is paid twice. */
  override onReset(isNewDay: boolean): void {
    if (isNewDay) for (const round of this.unanswered.all) if (round.isSent) round.plays = Infinity;
  }

  /** That are left today. Nothing where they aren't limited. */
  playsLeft(id: number): number | undefined {
    const { count } = ActModule.Ins.getData<ScoreData>(id) ?? {};
    return count && count - this.unanswered.all.filter(({ code }) => code === id).length;
  }

  tell(round: Round): void {
    round.plays = this.playsLeft(round.code);
    this.unanswered.tell(round);
  }

  settle(round: Round): void {
    this.unanswered.settle(round);
  }

  /** What has got lost is told again, unless the server knows of it: then its reward has come with the other data. */
  private onData(id: number): void {
    for (const round of this.unanswered.lost) {
      if (round.code !== id) continue;
      if (hasCounted(round, ActModule.Ins.getData<ScoreData>(id))) round.window.onActionResult(round, { info: '' });
      else this.unanswered.tell(round);
    }
  }
}

/**
 * It has taken a play. Where these aren't limited, the server has kept its score, unless an earlier one was as good: then
 * nobody can say, and it isn't paid twice.
 */
function hasCounted({ isSent, plays, score = 0 }: Round, { count = 0, hGrade = 0 }: ScoreData = {}): boolean {
  return isSent === true && (plays === undefined ? hGrade >= score : count < plays);
}

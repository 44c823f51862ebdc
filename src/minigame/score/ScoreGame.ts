import type { ActAnswer, ActRequest } from '../../activity/ActActions';
import { ActModule } from '../../activity/ActModule';
import { ActModuleEventType } from '../../activity/ActModuleEventType';
import type { AnyActWindow } from '../../activity/view/ActWindow';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TimerMgr } from '../../core/time/TimerMgr';
import { RewardParser } from '../../net/entity/RewardParser';
import { UIMgr } from '../../ui/view/UIMgr';
import { ActScoreResultView } from './ActScoreResultView';
import { type Round, ScoreModule } from './ScoreModule';

/** Seconds in which the player sees what has ended the game. */
export const LAST_LOOK = 0.5;

/**
 * The game in the window of an activity where points pay. `key` is what the server calls them:
 *
 *     private readonly game = new ScoreGame(this, 'gameScore');
 *
 *     refresh()     { this.startPanel.active = !this.game.isOn; } // new data leaves a running game alone
 *     start()       { this.game.begin(); }
 *     finish(score) { this.game.end(score); }                     // at once, not after the last animation
 *     onHide()      { this.game.leave(this.board.score); }
 *
 * What it has won is credited and shown. Then, and after a refusal, the window is drawn anew.
 */
export class ScoreGame {
  private round?: Round;

  constructor(
    private readonly window: AnyActWindow,
    private readonly key: string,
    private readonly unit?: string,
  ) {}

  /** From its beginning until the server has counted it. */
  get isOn(): boolean {
    return this.round !== undefined;
  }

  /** That are left today. One that the server still has to count is gone already. */
  get plays(): number {
    return ScoreModule.Ins.playsLeft(this.window.code) ?? 0;
  }

  /** The hall keeps the player here until it is over. */
  begin(): void {
    this.round = { code: this.window.code, window: this }; // by the end the window may show a variant of the activity
    ActModule.Ins.emit(ActModuleEventType.ShowGameGuard, true);
  }

  end(score: number): void {
    const { round } = this;
    if (!round || round.score !== undefined) return;
    round.score = score;
    round.jsonArgs = JSON.stringify({ [this.key]: score });
    ScoreModule.Ins.tell(round);
  }

  /** Who goes away in the middle keeps the points so far. */
  leave(score: number): void {
    this.end(score);
    this.drop();
  }

  /** What isn't over yet doesn't count. */
  drop(): void {
    if (!this.round) return;
    this.round = undefined;
    ActModule.Ins.emit(ActModuleEventType.ShowGameGuard, false);
  }

  /** An answer came so late that the player is in the next game: a window over it would cost points. */
  protected isBefore(round: Round): boolean {
    return this.isOn && round !== this.round;
  }

  /** The window begins anew. */
  protected finish(round: Round): void {
    if (round === this.round) this.drop();
    this.window.refresh();
  }

  /** Credits what the game has brought, and shows it. */
  protected showResult(round: Round, { reward, cost }: ActAnswer): void {
    RewardParser.Ins.apply(reward, cost, false);
    const show = () => {
      if (this.isBefore(round)) return;
      this.finish(round);
      const { score: num = 0 } = round;
      UIMgr.Ins.open(ActScoreResultView, ViewLayerType.Window, { rewardRecord: reward, num, unit: this.unit });
    };
    const timer = TimerMgr.Ins.once(LAST_LOOK, show);
    this.window.untilHidden(() => TimerMgr.Ins.remove(timer));
  }

  // ---------------------------------------------------------------- for `ActActions`

  /** It hears of its games also when the window is closed by then. */
  readonly isShown = true;

  onActionResult(request: ActRequest, answer: ActAnswer): void {
    const round = request as Round;
    ScoreModule.Ins.settle(round);
    if (this.window.isShown) this.showResult(round, answer);
    else RewardParser.Ins.apply(answer.reward, answer.cost);
  }

  onActionRefused(request: ActRequest): void {
    const round = request as Round;
    ScoreModule.Ins.settle(round);
    if (this.window.isShown) this.finish(round);
  }
}

import { TimerMgr } from '../../../core/time/TimerMgr';
import { ScoreGame } from '../../../minigame/score/ScoreGame';
import type { Round } from '../../../minigame/score/ScoreModule';
import type { ActAnswer } from '../../ActActions';
import type { AnyActWindow } from '../../view/ActWindow';
import { HeldReward } from '../../view/HeldReward';

/** Seconds in which the last note flies away. */
const FLIGHT = 1;

/** The points go out with the last note. What they have won is shown when it is out of sight. */
export class ComboTapScore extends ScoreGame {
  private readonly held = new HeldReward();

  constructor(private readonly view: AnyActWindow) {
    super(view, 'gameScore');
  }

  protected override showResult(round: Round, answer: ActAnswer): void {
    this.held.keep(answer);
    const timer = TimerMgr.Ins.once(FLIGHT, () => {
      if (this.isBefore(round)) return; // shown with what the next game brings
      this.finish(round);
      this.held.show();
    });
    this.view.untilHidden(() => {
      TimerMgr.Ins.remove(timer);
      this.held.show();
    });
  }
}

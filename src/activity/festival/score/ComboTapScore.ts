import { TimerMgr } from '../../../core/time/TimerMgr';
import { ScoreGame } from '../../../minigame/score/ScoreGame';
import type { ActAnswer, ActRequest } from '../../ActActions';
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

  override onActionResult(request: ActRequest, answer: ActAnswer): void {
    this.held.keep(answer);
    const timer = TimerMgr.Ins.once(FLIGHT, () => {
      if (this.isBefore(request['round'])) return; // shown with what the next game brings
      this.onActionRefused(request); // the window begins anew in the same way
      this.held.show();
    });
    this.view.untilHidden(() => {
      TimerMgr.Ins.remove(timer);
      this.held.show();
    });
  }
}

import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { HeroTrialModule, type TrialFormation } from './HeroTrialModule';
import { HeroTrialMsg } from './HeroTrialMsg';

@RegisterProxy
@RegisterClass('HeroTrialProxy')
export class HeroTrialProxy extends ServerProxy<typeof HeroTrialMsg> {
  static get Ins() {
    return single(HeroTrialProxy);
  }

  constructor() {
    super(HeroTrialMsg, {
      trials: answer => HeroTrialModule.Ins.setTrials(answer),
      saveTeam: (_answer, [stageId, team]) =>
        HeroTrialModule.Ins.onTeamSaved(stageId as number, team as TrialFormation),
      // What it brings comes with the battle.
      challenge: (answer, [stageId]) => HeroTrialModule.Ins.onFought(stageId as number, answer),
    });
  }

  requestTrials(): void {
    this.send('trials');
  }

  /** For that stage: its window fights it then. */
  saveTrialTeam(msg: { type: number; putOnHeroes: TrialFormation }, stageId: number): void {
    this.send('saveTeam', msg, [stageId, msg.putOnHeroes]);
  }

  challengeTrial(msg: { id: number }): void {
    this.send('challenge', msg, [msg.id]);
  }
}

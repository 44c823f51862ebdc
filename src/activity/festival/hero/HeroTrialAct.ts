import { EATYE } from '../../../data/EATYE';
import { HeroTrialModule } from '../../../hero/trial/HeroTrialModule';
import { HeroTrialProxy } from '../../../hero/trial/HeroTrialProxy';
import { ActHandler } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import type { HeroTrialConfig } from './heroTrial';

/** The dot tells of stages that the player hasn't passed. */
@ActDecorator(EATYE.Act383)
export class HeroTrialAct extends ActHandler {
  override viewName = 'ActHeroTrialView';
  override readonly dotFollows = 'trials';
  override hooks = {
    redDotCheck(id: number) {
      const [, ...doors] = ActModule.Ins.getInfo<HeroTrialConfig>(id)?.config ?? [''];
      return doors.some(([, kind]) => HeroTrialModule.Ins.hasOpenStage(kind));
    },
    /** Also after a reconnection, when all data comes anew. */
    afterUpdate: () => HeroTrialProxy.Ins.requestTrials(),
  };
}

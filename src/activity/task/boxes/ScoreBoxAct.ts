import { EATYE } from '../../../data/EATYE';
import { ActHandler } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { canClaim, type ScoreBoxConfig, type ScoreBoxData } from './scoreBoxes';

@ActDecorator(EATYE.Act373)
export class ScoreBoxAct extends ActHandler {
  override viewName = 'ActScoreBoxTaskView';
  override hooks = {
    redDotCheck(id: number): boolean {
      const config = ActModule.Ins.getInfo<ScoreBoxConfig>(id)?.config;
      const data = ActModule.Ins.getData<ScoreBoxData>(id);
      return Boolean(config && data && canClaim(config, data));
    },
  };
}

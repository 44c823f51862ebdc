import { listOf } from '../../../core/base/readJson';
import { EATYE } from '../../../data/EATYE';
import { ActHandler } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { type Heroine, heroineState, type IntimacyData } from './intimacy';

@ActDecorator(EATYE.Act355)
export class IntimacyAct extends ActHandler {
  override viewName = 'ActIntimacyView';
  override hooks = {
    redDotCheck(id: number) {
      const data = ActModule.Ins.getData<IntimacyData>(id);
      const heroines = listOf(ActModule.Ins.getInfo<readonly Heroine[]>(id)?.config);
      return heroines.some(heroine => heroineState(heroine, data).isDue);
    },
  };
}

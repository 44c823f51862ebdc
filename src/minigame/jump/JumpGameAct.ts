import { ActHandler } from '../../activity/ActHandler';
import { ActModule } from '../../activity/ActModule';
import { ActDecorator } from '../../activity/ActRegistry';
import { EATYE } from '../../data/EATYE';
import { hasMarkAhead } from '../score/marks';
import type { ScoreData } from '../score/scoreData';
import type { JumpActConfig } from './jumpAct';

@ActDecorator(EATYE.Act71)
export class JumpGameAct extends ActHandler {
  override viewName = 'ActJumpGameView';
  override hooks = {
    redDotCheck(id: number): boolean {
      const [marks] = ActModule.Ins.getInfo<JumpActConfig>(id)?.config ?? [];
      return hasMarkAhead(marks, ActModule.Ins.getData<ScoreData>(id)?.hGrade);
    },
  };
}

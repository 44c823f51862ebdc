/*
 * Ties the snake festival to its page and its red dot. The dot shows while the last tier asks for
 * more than `hGrade`, so the tiers must rise; without data there is none.
 */
import { ActHandler } from '../../activity/ActHandler';
import { ActModule } from '../../activity/ActModule';
import { ActDecorator } from '../../activity/ActRegistry';
import { EATYE } from '../../data/EATYE';
import type { ScoreData } from '../score/scoreData';
import type { SnakeActConfig } from './snakeAct';

@ActDecorator(EATYE.Act354)
export class SnakeScoreAct extends ActHandler {
  override viewName = 'ActSnakeScoreView';
  override hooks = {
    redDotCheck(id: number): boolean {
      const data = ActModule.Ins.getData<ScoreData>(id);
      const [last = 0] = ActModule.Ins.getInfo<SnakeActConfig>(id)?.config?.[1].at(-1) ?? [];
      return data !== undefined && last > (data.hGrade ?? 0);
    },
  };
}

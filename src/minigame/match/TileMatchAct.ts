import { ActHandler } from '../../activity/ActHandler';
import { ActModule } from '../../activity/ActModule';
import { ActDecorator } from '../../activity/ActRegistry';
import { EATYE } from '../../data/EATYE';
import type { ScoreData } from '../score/scoreData';

@ActDecorator(EATYE.Act1017)
export class TileMatchAct extends ActHandler {
  override viewName = 'TileMatchActView';
  override hooks = {
    redDotCheck: (id: number) => ActModule.Ins.getData<ScoreData>(id)?.count ?? 0,
  };
}

import { EATYE } from '../../../data/EATYE';
import { RedDotKey } from '../../../data/RedDotKey';
import type { ScoreData } from '../../../minigame/score/scoreData';
import { ActHandler } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';

/** It can still be played today. */
@ActDecorator(EATYE.Act17)
export class ComboTapAct extends ActHandler {
  override viewName = 'ActComboTapView';
  override festivals = {
    [EATYE.Act17]: RedDotKey.MidAutumnFest,
    [EATYE.Act6017]: RedDotKey.LanternFest,
  };
  override hooks = {
    redDotCheck: (id: number) => ActModule.Ins.getData<ScoreData>(id)?.count ?? 0,
  };
}

@ActDecorator(EATYE.Act6017)
export class LanternTapAct extends ComboTapAct {
  override viewName = 'ActComboTapViewSkin';
}

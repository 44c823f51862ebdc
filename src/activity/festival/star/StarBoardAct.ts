import { EATYE } from '../../../data/EATYE';
import { RedDotKey } from '../../../data/RedDotKey';
import { ActHandler } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { canReset, type StarBoardConfig, type StarBoardData } from './starBoard';

/** A hero can be reset. */
@ActDecorator(EATYE.Act361)
export class StarBoardAct extends ActHandler {
  override viewName = 'ActStarBoardView';
  override festivals = { [EATYE.Act1361]: RedDotKey.DragonBoatGames };
  override hooks = {
    redDotCheck: (id: number) =>
      canReset(ActModule.Ins.getInfo<StarBoardConfig>(id)?.config, ActModule.Ins.getData<StarBoardData>(id)),
  };
}

@ActDecorator(EATYE.Act1361)
export class DragonBoatStarBoardAct extends StarBoardAct {
  override viewName = 'ActStarBoardSkinView';
}

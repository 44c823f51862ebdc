import { EATYE } from '../../../data/EATYE';
import { ActHandler } from '../../ActHandler';
import { ActDecorator } from '../../ActRegistry';

@ActDecorator(EATYE.Act27)
export class FloorChallengeAct extends ActHandler {
  override viewName = 'ActFloorChallengeView';
}

@ActDecorator(EATYE.Act8027)
export class BeastFloorAct extends ActHandler {
  override viewName = 'ActFloorChallengeBeastView';
}

@ActDecorator(EATYE.Act10027)
export class TermFloorAct extends ActHandler {
  override viewName = 'ActTermFloorChallengeView';
}

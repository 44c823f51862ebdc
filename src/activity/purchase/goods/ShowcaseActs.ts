import { EATYE } from '../../../data/EATYE';
import { ActHandler } from '../../ActHandler';
import { ActDecorator } from '../../ActRegistry';

@ActDecorator(EATYE.Act38006)
export class HeroShowcaseAct extends ActHandler {
  override viewName = 'ActHeroShowcaseView';
}

@ActDecorator(EATYE.Act44006)
export class SkinShowcaseAct extends ActHandler {
  override viewName = 'ActSkinShowcaseView';
}

@ActDecorator(EATYE.Act46006)
export class ShowcaseListAct extends ActHandler {
  override viewName = 'ActShowcaseListView';
}

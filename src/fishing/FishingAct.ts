import { ActHandler } from '../activity/ActHandler';
import { ActDecorator } from '../activity/ActRegistry';
import { EATYE } from '../data/EATYE';

/** Leads to the river, from wherever activities are listed. */
@ActDecorator(EATYE.Act349)
export class FishingAct extends ActHandler {
  override viewName = 'FishingView';
}

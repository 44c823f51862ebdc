import { EATYE } from '../../../data/EATYE';
import { ActDecorator } from '../../ActRegistry';
import { PackAct } from './PackAct';
import { byEnd, type Gift, giftsOf } from './tabGifts';

@ActDecorator(EATYE.Act1016)
export class TabGiftAct extends PackAct<Gift> {
  override viewName = 'ActTabGiftPopup';

  override packsOf(id: number): Gift[] {
    return giftsOf(id).sort(byEnd);
  }
}

import { RegisterClass } from '../../../core/base/RegisterClass';
import { sampleArgs } from '../../../ui/view/samples';
import { ActWhackRatView, sampleField } from './ActWhackRatView';
import { RatType } from './whack';

/** The same with penguins. */
@RegisterClass('ActWhackPenguinView')
export class ActWhackPenguinView extends ActWhackRatView {
  protected override readonly bossNames = { [RatType.Queen]: '企鹅后', [RatType.King]: '企鹅王' };
}

sampleArgs(ActWhackPenguinView, () => sampleField(3362));

import { BagModule } from '../../../bag/BagModule';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import { sampleAct } from '../../view/sampleAct';
import { drawItem } from '../drawItem';
import { ActTreasureHuntView } from './ActTreasureHuntView';
import { sampleRingHunt } from './sampleRings';

/** The same without a grand prize. */
@RegisterClass('ActTreasureHuntRingView')
export class ActTreasureHuntRingView extends ActTreasureHuntView {
  protected override hunt(num: number): void {
    this.actNotifyFirst<{ num: number }>({ num });
  }
}

sampleArgs(ActTreasureHuntRingView, () => {
  BagModule.Ins.setAll([{ code: drawItem[1], num: 120 }]);
  return sampleAct(EATYE.Act367, sampleRingHunt, {});
});

import { RegisterClass } from '../../../core/base/RegisterClass';
import { sampleArgs } from '../../../ui/view/samples';
import type { ActRewardRow } from '../../view/ActRewardStateItem';
import { ActTaskListView } from '../../view/ActTaskListView';
import { chargeStageRows } from './chargeStageRows';
import type { ChargeClaim } from './charges';
import { sampleChargeStages } from './sampleCharges';

/** Rewards for what the player has paid in this round, one stage after the other. */
@RegisterClass('ActChargeStageView')
export class ActChargeStageView extends ActTaskListView {
  protected override buildListData(): readonly ActRewardRow[] {
    return chargeStageRows(this.code, claim => this.act<ChargeClaim>(claim));
  }
}

sampleArgs(ActChargeStageView, sampleChargeStages);

import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import type { ActRewardRow } from '../../view/ActRewardStateItem';
import { ActTaskListView } from '../../view/ActTaskListView';
import { sampleAct } from '../../view/sampleAct';
import { chargeStageRows } from './chargeStageRows';
import type { ChargeClaim, ChargeStageData } from './charges';
import { chargeStages } from './sampleCharges';

/** Rewards for what the player has paid in this round, one stage after the other. */
@RegisterClass('ActChargeStageView')
export class ActChargeStageView extends ActTaskListView {
  protected override buildListData(): readonly ActRewardRow[] {
    return chargeStageRows(this.code, claim => this.act<ChargeClaim>(claim));
  }
}

sampleArgs(ActChargeStageView, () =>
  sampleAct(EATYE.Act52, chargeStages, { amount: 12, received: '[1]' } satisfies ChargeStageData),
);

import { RegisterClass } from '../../../core/base/RegisterClass';
import { sampleArgs } from '../../../ui/view/samples';
import type { ActRewardRow } from '../../view/ActRewardStateItem';
import { ActTaskListView } from '../../view/ActTaskListView';
import { chargeDayRows } from './chargeDayRows';
import type { ChargeDayClaim } from './charges';
import { sampleChargeDays } from './sampleCharges';

/** Rewards for paying on several days. */
@RegisterClass('ActChargeDaysView')
export class ActChargeDaysView extends ActTaskListView {
  protected override buildListData(): readonly ActRewardRow[] {
    return chargeDayRows(this.code, claim => this.act<ChargeDayClaim>(claim));
  }
}

sampleArgs(ActChargeDaysView, sampleChargeDays);

import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import type { ActRewardRow } from '../../view/ActRewardStateItem';
import { ActTaskListView } from '../../view/ActTaskListView';
import { sampleAct } from '../../view/sampleAct';
import { chargeDayRows } from './chargeDayRows';
import type { ChargeDayClaim, ChargeDaysData } from './charges';
import { chargeDays } from './sampleCharges';

/** Rewards for paying on several days. */
@RegisterClass('ActChargeDaysView')
export class ActChargeDaysView extends ActTaskListView {
  protected override buildListData(): readonly ActRewardRow[] {
    return chargeDayRows(this.code, claim => this.act<ChargeDayClaim>(claim));
  }
}

sampleArgs(ActChargeDaysView, () =>
  sampleAct(EATYE.Act7, chargeDays, { day: 2, received: [1] } satisfies ChargeDaysData),
);
